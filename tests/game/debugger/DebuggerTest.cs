using GameFrame.Debugger;
using Varnlake.Tests.Core;

namespace Varnlake.Tests.Debugging;

/// <summary>A game built for developers, with its console and somebody who presses what it shows.</summary>
public abstract class DebuggerTest : GameTest
{
    protected const string LogPage = "<b>游戏日志</b>", Close = "<b>关闭</b>";

    protected DebuggerTest() : this(new ScriptedConsole()) { }

    DebuggerTest(ScriptedConsole gui) : base(console: gui)
    {
        Gui = gui;
        KVNSDKManager.InitSDK();
        SDKToolManager.Instance.IsDebugVer = true;
    }

    protected ScriptedConsole Gui { get; }
    protected IEnumerable<string> Texts => Gui.Texts;
    protected static DebuggerSystem Console => DebuggerSystem.I!;

    protected void StartConsole()
    {
        new Node("DebuggerSystem").Add(new DebuggerSystem());
        Engine.Step();
    }

    /// <summary>What a control changes shows in the frame after it.</summary>
    protected void Press(params string[] texts)
    {
        foreach (var text in texts)
        {
            Assert.Contains(text, Texts);
            Gui.Press(text);
            Engine.Step();
            Engine.Step();
        }
    }

    protected void Open() => Press(Texts.Last());
}
