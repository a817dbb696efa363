namespace GameFrame.Debugger;

/// <summary>A command for tests: the text of its button, and what it does with the argument.</summary>
public sealed class DebugCostomControlData
{
    public required string functionName;
    public required Action<string> functionCallBack;
}

/// <summary>Commands that share one argument, and how they are shown.</summary>
sealed class TestFunctions
{
    readonly List<DebugCostomControlData> all = [];
    readonly Dictionary<Action<string>, DebugCostomControlData> byCallback = [];
    Vector2 scrollPosition;

    public string ArgumentText { get; private set; } = "1";
    public bool IsEmpty => all.Count == 0;

    /// <summary>Refused when the callback is there already, under whatever name.</summary>
    public void Add(string name, Action<string> callback)
    {
        var function = new DebugCostomControlData { functionName = name, functionCallBack = callback };
        if (!byCallback.TryAdd(callback, function))
        {
            Log.Error("当前已经注册过 " + callback.Method.Name);
            return;
        }
        all.Add(function);
    }

    public void Rename(Action<string> callback, string name)
    {
        if (byCallback.TryGetValue(callback, out var function)) function.functionName = name;
    }

    /// <summary>The argument stays.</summary>
    public void Clear()
    {
        all.Clear();
        byCallback.Clear();
    }

    public void Draw(IConsoleGui gui)
    {
        gui.Text("输入对应的数值 多数据用空格分开");
        ArgumentText = gui.Field(ArgumentText);
        gui.Text("选择测试功能");
        using (gui.Scroll(ref scrollPosition))
        {
            // A function may leave the game, and with it all of them go.
            for (var i = 0; i < all.Count; i++)
            {
                var function = all[i];
                if (gui.Button(function.functionName, 60))
                    gui.Guard(function.functionName, () => function.functionCallBack(ArgumentText));
                gui.Space(5);
            }
        }
    }
}
