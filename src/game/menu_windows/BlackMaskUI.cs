namespace Varnlake.UI.MainMenu;

/// <summary>Darkens everything below the pop-ups while there is one. <see cref="GamControl"/> opens and closes it.</summary>
public sealed class BlackMaskUI : BaseUI
{
    const int AboveWindows = 200;

    protected override void OpenLater()
    {
        if (viewObject.Exists() && viewObject.Get<Canvas>() is { } canvas) canvas.Order = AboveWindows;
    }
}
