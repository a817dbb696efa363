/*
 * Sums up the engine's objects by class, as they were at the last press of the button. TakeSample
 * fetches them once and fills all the fields from that list, so the caption's totals agree with
 * the rows; drawing only reads the fields. Until the first press m_SampleTime keeps its default,
 * which DrawScrollContent takes for no sample.
 */
namespace GameFrame.Debugger;

/// <summary>How many objects of each class are in memory and what they take, as of the moment one asks.</summary>
public sealed class RuntimeMemorySummaryWindow : ScrollableDebuggerWindowBase
{
    sealed record TypeRecord(string Name, int Count, long Size);

    TypeRecord[] m_Records = [];
    DateTime m_SampleTime;
    int m_SampleCount;
    long m_SampleSize;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        gui.Text("<b>Runtime Memory Summary</b>");
        using var frame = gui.Frame();
        if (gui.Button("Take Sample", 30)) TakeSample();
        if (m_SampleTime == default)
        {
            gui.Text("<b>Please take sample first.</b>");
            return;
        }
        gui.Text(Utility.Text.Format("<b>{0} Objects ({1}) obtained at {2:yyyy-MM-dd HH:mm:ss}.</b>",
            m_SampleCount, GetByteLengthString(m_SampleSize), m_SampleTime));
        using var columns = gui.Columns(0, 120, 120);
        DrawRow(gui, "<b>Type</b>", "<b>Count</b>", "<b>Size</b>");
        foreach (var (name, count, size) in m_Records) DrawRow(gui, name, count.ToString(), GetByteLengthString(size));
    }

    void TakeSample()
    {
        var objects = Engine.Current.Facts.Objects<IEngineObject>();
        m_SampleTime = Engine.Current.Clock.Now;
        (m_SampleCount, m_SampleSize) = (objects.Count, objects.Sum(static o => o.Size));
        // The largest total comes first. On equal sizes the class with fewer objects leads, then
        // the name decides: of two classes with 100 bytes each, one with 1 object stands above one
        // with 4.
        m_Records =
        [
            .. objects.GroupBy(static o => o.Class)
                .Select(static g => new TypeRecord(g.Key, g.Count(), g.Sum(static o => o.Size)))
                .OrderByDescending(static r => r.Size).ThenBy(static r => r.Count).ThenBy(static r => r.Name),
        ];
    }
}
