/*
 * Shows the reference pool's settings and, for each assembly, a table with one row of counters per
 * pooled type. The infos are fetched anew at every draw, grouped by assembly and handed to
 * DrawPools, which sorts and names them through NameOf. The toggle comes before the groups, as it
 * decides their headers and names.
 */
namespace GameFrame.Debugger;

/// <summary>What lies in the reference pool and what has been taken from it, by the module it comes from.</summary>
public sealed class ReferencePoolInformationWindow : ScrollableDebuggerWindowBase
{
    const float CountWidth = 60;

    bool m_ShowFullClassName;

    protected override void DrawScrollContent(IConsoleGui gui)
    {
        DrawTable(gui, "Reference Pool Information",
            ("Enable Strict Check", ReferencePool.EnableStrictCheck),
            ("Reference Pool Count", ReferencePool.Count));
        m_ShowFullClassName = gui.Toggle("Show Full Class Name", m_ShowFullClassName);
        foreach (var module in ReferencePool.GetAllReferencePoolInfos().GroupBy(static info => info.Type.Assembly))
        {
            gui.Text(Utility.Text.Format("<b>Assembly: {0}</b>", module.Key.GetName().Name));
            using (gui.Frame()) DrawPools(gui, module);
        }
    }

    void DrawPools(IConsoleGui gui, IEnumerable<ReferencePoolInfo> pools)
    {
        // Seven widths for the seven texts of a row, the name and six counters. Another counter
        // needs a width here as well as its header.
        using var columns = gui.Columns(0, CountWidth, CountWidth, CountWidth, CountWidth, CountWidth, CountWidth);
        DrawRow(gui, m_ShowFullClassName ? "<b>Full Class Name</b>" : "<b>Class Name</b>",
            "<b>Unused</b>", "<b>Using</b>", "<b>Acquire</b>", "<b>Release</b>", "<b>Add</b>", "<b>Remove</b>");
        foreach (var pool in pools.OrderBy(NameOf))
            DrawRow(gui, NameOf(pool), $"{pool.UnusedReferenceCount}", $"{pool.UsingReferenceCount}",
                $"{pool.AcquireReferenceCount}", $"{pool.ReleaseReferenceCount}",
                $"{pool.AddReferenceCount}", $"{pool.RemoveReferenceCount}");
    }

    /// <summary>
    /// Both the sort key and the text shown, so flipping the toggle can change the order of the
    /// rows too.
    /// </summary>
    string NameOf(ReferencePoolInfo pool) => m_ShowFullClassName ? pool.Type.FullName! : pool.Type.Name;
}
