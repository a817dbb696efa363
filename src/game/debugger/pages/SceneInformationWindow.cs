namespace GameFrame.Debugger;

public sealed class SceneInformationWindow : ScrollableDebuggerWindowBase
{
    protected override void DrawScrollContent(IConsoleGui gui)
    {
        var scenes = Engine.Current.Scenes;
        DrawTable(gui, "Scene Information",
            ("Scene Count", scenes.Loaded.Count),
            ("Active Scene Name", scenes.Active.Name),
            ("Active Scene Build Index", scenes.Active.Index),
            ("Active Scene Is Loaded", scenes.Loaded.Contains(scenes.Active)),
            ("Active Scene Root Count", scenes.Active.RootCount));
    }
}
