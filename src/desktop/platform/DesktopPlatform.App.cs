namespace Varnlake.Desktop;

// What the platform knows of the program and of the machine.
public sealed partial class DesktopPlatform
{
    void AddApp()
    {
        Add(0, "getDesignModeStatic");
    }
}
