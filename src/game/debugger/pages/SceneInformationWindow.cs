/*
 * Shows how many scenes are loaded and what is known of the active one, read at every draw. The
 * scene's name fills the path row too, and whether it is loaded is found by looking for it among
 * the loaded scenes.
 */
namespace GameFrame.Debugger;

public sealed class SceneInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var scenes = Engine.Current.Scenes;
        DrawTable(gui, "Scene Information",
            ("Scene Count", scenes.Loaded.Count),
            // The first one. All others come out of bundles.
            ("Scene Count In Build Settings", 1),
            ("Active Scene Name", scenes.Active.Name),
            ("Active Scene Path", scenes.Active.Name),
            ("Active Scene Build Index", scenes.Active.Index),
            ("Active Scene Is Dirty", false),
            ("Active Scene Is Loaded", scenes.Loaded.Contains(scenes.Active)),
            ("Active Scene Is Valid", true),
            ("Active Scene Root Count", scenes.Active.RootCount));
    }
}
