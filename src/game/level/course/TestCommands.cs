using GameFrame.Debugger;

namespace Varnlake.Procedure;

/// <summary>Short ways for developers, on the page "GM" of the console.</summary>
static class TestCommands
{
    public static void Add()
    {
        DebugCostomControl.AddFunction("跳一关", _ => GoTo(Player.Level + 1));
        DebugCostomControl.AddFunction("跳关", text =>
        {
            if (int.TryParse(text, out var level)) GoTo(level);
        });
        DebugCostomControl.AddFunction("很多资源", _ => MyCustomTool.Instance.AddManyProps());
        DebugCostomControl.AddFunction("清空资源", _ => MyCustomTool.Instance.ClearRes());
        DebugCostomControl.AddFunction("退一关", _ => GoTo(Player.Level - 1));
    }

    /// <summary>There is nothing before the first level.</summary>
    static void GoTo(int level)
    {
        Player.Level = Math.Max(1, level);
        Game.BuildLevel();
    }
}
