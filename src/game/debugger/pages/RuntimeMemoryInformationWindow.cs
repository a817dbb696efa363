/*
 * Lists the engine objects of one kind as they were when the button was last pressed, the largest
 * first. TakeSample fetches, sorts and totals them; drawing then reads only the stored fields
 * until the next press. IsDuplicate compares neighbours, so it depends on the order that
 * TakeSample sorts in.
 */
namespace GameFrame.Debugger;

/// <summary>All objects of a kind that are in memory at the moment one asks; what seems to be there twice is marked.</summary>
public sealed class RuntimeMemoryInformationWindow(Type kind) : ScrollableDebuggerWindowBase
{
    /// <summary>
    /// Limits the rows alone: of 1000 objects 300 are listed, while the caption counts all 1000 and
    /// their duplicates.
    /// </summary>
    const int MaxShownSampleCount = 300;

    readonly string kindName = kind == typeof(IEngineObject) ? "Object" : kind.Name;
    ObjectFacts[] m_Samples = [];
    DateTime m_SampleTime;
    long m_SampleSize, m_DuplicateSampleSize;
    int m_DuplicateSampleCount;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        gui.Text(Utility.Text.Format("<b>{0} Runtime Memory Information</b>", kindName));
        using var frame = gui.Frame();
        if (gui.Button(Utility.Text.Format("Take Sample for {0}", kindName), 30)) TakeSample();
        // The default time means that no sample was taken yet. A sample that found nothing has a
        // time, so it gets a caption but no table.
        if (m_SampleTime == default)
        {
            gui.Text(Utility.Text.Format("<b>Please take sample for {0} first.</b>", kindName));
            return;
        }
        gui.Text(Caption());
        if (m_Samples.Length > 0) DrawSamples(gui);
    }

    string Caption() => Utility.Text.Format(
        m_DuplicateSampleCount == 0
            ? "<b>{0} {1}s ({2}) obtained at {3:yyyy-MM-dd HH:mm:ss}.</b>"
            : "<b>{0} {1}s ({2}) obtained at {3:yyyy-MM-dd HH:mm:ss}, while {4} {1}s ({5}) might be duplicated.</b>",
        m_Samples.Length, kindName, GetByteLengthString(m_SampleSize), m_SampleTime,
        m_DuplicateSampleCount, GetByteLengthString(m_DuplicateSampleSize));

    void DrawSamples(IConsoleGui gui)
    {
        using var columns = gui.Columns(0, 240, 120);
        DrawRow(gui, Utility.Text.Format("<b>{0} Name</b>", kindName), "<b>Type</b>", "<b>Size</b>");
        for (var i = 0; i < Math.Min(m_Samples.Length, MaxShownSampleCount); i++)
        {
            var (name, type, bytes) = m_Samples[i];
            var size = GetByteLengthString(bytes);
            if (IsDuplicate(i)) DrawRow(gui, Marked(name), Marked(type), Marked(size));
            else DrawRow(gui, name, type, size);
        }
    }

    static string Marked(string text) => Utility.Text.Format("<color=yellow>{0}</color>", text);

    /// <summary>Equal ones stand next to each other.</summary>
    bool IsDuplicate(int i) => i > 0 && m_Samples[i] == m_Samples[i - 1];

    void TakeSample()
    {
        m_SampleTime = Engine.Current.Clock.Now;
        // Sorting by size, class and name brings objects that agree in all three together, as
        // IsDuplicate needs.
        m_Samples =
        [
            .. Engine.Current.Facts.Objects(kind)
                .OrderByDescending(static o => o.Size).ThenBy(static o => o.Class).ThenBy(static o => o.Name),
        ];
        (m_SampleSize, m_DuplicateSampleSize, m_DuplicateSampleCount) = (0, 0, 0);
        // The first of a run of equals isn't a duplicate: three equal objects of 10 bytes add 30
        // to the sample size, but 20 to the duplicate size and 2 to the duplicate count.
        for (var i = 0; i < m_Samples.Length; i++)
        {
            m_SampleSize += m_Samples[i].Size;
            if (!IsDuplicate(i)) continue;
            m_DuplicateSampleSize += m_Samples[i].Size;
            m_DuplicateSampleCount++;
        }
    }
}
