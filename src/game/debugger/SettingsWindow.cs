/*
 * Restores the console's layout at the start, offers controls for it and saves what changes.
 * Initialize puts the saved values into Console, and DrawScrollContent then changes Console
 * directly. Saving is left to OnUpdate, which compares the layout with m_Last and so also notices
 * a dragged window or a reset, whoever caused it.
 */
namespace GameFrame.Debugger;

/// <summary>Place, size and scale of the console. What changes while this page is chosen is kept from run to run.</summary>
public sealed class SettingsWindow : ScrollableDebuggerWindowBase
{
    const string Key = "Debugger.";
    const float m_RowHeight = 40, LeastSize = 100, LeastScale = 0.5f, MostScale = 4;

    /// <summary>
    /// The place in this array gives the scale, (i + 1) * 0.5, so the entry at 2 is 1.5. The texts
    /// must stay in steps of a half from LeastScale to MostScale.
    /// </summary>
    static readonly string[] Scales = ["0.5x", "1.0x", "1.5x", "2.0x", "2.5x", "3.0x", "3.5x", "4.0x"];

    (Box Icon, Box Window, float Scale) m_Last;

    static DebuggerSystem Console => DebuggerSystem.I!;
    static Vector2 Screen => Engine.Current.Screen.Size;

    public override void Initialize(params object[] args)
    {
        var settings = Engine.Current.Settings;
        var (icon, window) = (DebuggerSystem.DefaultIconRect, DebuggerSystem.DefaultWindowRect);
        float Read(string name, float otherwise) => settings.GetFloat(Key + name, otherwise);

        // The screen may have been another one.
        Console.WindowScale = Math.Clamp(Read("Window.Scale", Console.WindowScale), LeastScale, MostScale);
        // Only the icon's place is saved; its size is that of the default.
        Console.IconRect = Box.At(Read("Icon.X", icon.Min.X), Read("Icon.Y", icon.Min.Y), icon.Width, icon.Height);
        // The size is held between LeastSize and the screen, so a window saved at 1900 wide opens
        // at 1280 on a screen of that width.
        Console.WindowRect = Box.At(Read("Window.X", 0), Read("Window.Y", 0),
            Math.Clamp(Read("Window.Width", window.Width), LeastSize, Screen.X),
            Math.Clamp(Read("Window.Height", window.Height), LeastSize, Screen.Y));
        // Taken after everything is restored, so that the first OnUpdate doesn't mistake the
        // restoring for a change.
        m_Last = Layout();
        Log.Info(Console.WindowRect.ToString());
    }

    static (Box Icon, Box Window, float Scale) Layout() => (Console.IconRect, Console.WindowRect, Console.WindowScale);

    public override void OnUpdate(float frameTime, float unscaledFrameTime)
    {
        // Tuples are compared item by item, so a difference in any of the three leads on to
        // saving. All seven values are then written together.
        if (m_Last == Layout()) return;
        m_Last = Layout();
        var settings = Engine.Current.Settings;
        settings.Set(Key + "Icon.X", m_Last.Icon.Min.X);
        settings.Set(Key + "Icon.Y", m_Last.Icon.Min.Y);
        settings.Set(Key + "Window.X", m_Last.Window.Min.X);
        settings.Set(Key + "Window.Y", m_Last.Window.Min.Y);
        settings.Set(Key + "Window.Width", m_Last.Window.Width);
        settings.Set(Key + "Window.Height", m_Last.Window.Height);
        settings.Set(Key + "Window.Scale", m_Last.Scale);
    }

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        gui.Text("<b>Window Settings</b>");
        using (gui.Frame())
        {
            using (gui.Columns(100, 0))
            {
                gui.Text("Position:");
                gui.Text("Drag window caption to move position.");
            }
            // The place is kept as it is, so a new size moves only the far edges.
            var (place, size) = (Console.WindowRect.Min, Console.WindowRect.Size);
            // The slider ends 20 short of the screen. DrawValue clamps to these limits and
            // Math.Clamp throws when the lower one is greater, so the screen must measure at least
            // 120 each way.
            size.X = DrawValue(gui, "Width:", size.X, 1, LeastSize, Screen.X - 20);
            size.Y = DrawValue(gui, "Height:", size.Y, 1, LeastSize, Screen.Y - 20);
            Console.WindowRect = new Box(place, place + size);
            Console.WindowScale = DrawValue(gui, "Scale:", Console.WindowScale, 0.01f, LeastScale, MostScale);
            using (gui.Columns(0, 0, 0, 0))
                for (var i = 0; i < Scales.Length; i++)
                    if (gui.Button(Scales[i], 60)) Console.WindowScale = (i + 1) * 0.5f;
            // Stands after the assignments above; before them, the old size would be written over
            // the reset one.
            if (gui.Button("Reset Layout", 30)) Console.ResetLayout();
        }
    }

    /// <summary>A slider with buttons beside it that go on while they are held.</summary>
    static float DrawValue(IConsoleGui gui, string title, float value, float step, float least, float most)
    {
        using (gui.Columns(100, m_RowHeight, 0, m_RowHeight))
        {
            DrawLabel(gui, title);
            // A window as large as the screen lies beyond the slider. It stays so until somebody moves that.
            var before = Math.Clamp(value, least, most);
            // The controls are drawn from left to right, so a step down is taken off before the
            // slider and a step up is added after it. Either may overshoot, which the last clamp
            // catches.
            var less = gui.HeldButton("-", m_RowHeight) ? step : 0;
            var chosen = gui.Slider(before - less, least, most, m_RowHeight);
            var more = gui.HeldButton("+", m_RowHeight) ? step : 0;
            chosen = Math.Clamp(chosen + more, least, most);
            // Compared with before, not with value: a window 1920 wide on a screen of 1920 gives
            // 1900 for both before and chosen, and stays at 1920.
            return chosen == before ? value : chosen;
        }
    }
}
