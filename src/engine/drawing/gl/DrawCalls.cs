using System.Runtime.InteropServices;

namespace Awning;

/// <summary>The draw calls of a list, in order, with the models already turned into quads; and those of the picture before.</summary>
sealed class DrawCalls(ImpostorQuads models)
{
    readonly DepthOrder order = new();
    readonly List<ImpostorQuads.Run> runs = [];

    public List<DrawCall> All { get; private set; } = [];
    public List<DrawCall> Before { get; private set; } = [];
    public DrawnParts Parts { get; private set; } = new();
    public DrawnParts PartsBefore { get; private set; } = new();
    public int Count => All.Count;

    /// <summary>With which colors the cameras clear the picture.</summary>
    public int View { get; private set; }
    public int ViewBefore { get; private set; }

    /// <summary>Something changes by itself: a picture that is the same still has to be drawn again.</summary>
    public bool IsMoving { get; private set; }
    public bool HasMasks { get; private set; }
    public bool HasSheets { get; private set; }

    public void Build(DrawList list, Screen screen)
    {
        (All, Before, Parts, PartsBefore) = (Before, All, PartsBefore, Parts);
        All.Clear();
        IsMoving = HasMasks = HasSheets = false;
        var view = new HashCode();
        foreach (ref readonly var camera in list.Cameras) view.Add(camera.Background);
        (View, ViewBefore) = (view.ToHashCode(), View);
        models.Begin(screen.Area.Size);
        Parts.Begin(list, screen);
        foreach (var i in order.Sort(list.Commands)) Add(list, i);
    }

    void Add(DrawList list, int index)
    {
        ref readonly var command = ref list.Commands[index];
        HasMasks |= command.Mask != MaskUse.None;
        if (command.Sheet != SheetUse.None)
        {
            HasSheets = true;
            All.Add(Parts.AddSheet(index));
            return;
        }
        if (command.Model == null)
        {
            IsMoving |= command.Material?.Shader == ShaderNames.Sheen;
            if (command.IndexCount > 0) All.Add(Parts.Add(index, default, default));
            return;
        }
        runs.Clear();
        models.Add(command, list.Cameras[command.Camera], runs);
        foreach (var run in runs) All.Add(Parts.Add(index, run, models.Vertices.Slice(run.First / 6 * 4, run.Count / 6 * 4)));
    }
}
