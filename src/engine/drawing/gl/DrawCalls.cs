namespace Awning;

/// <summary>The draw calls of a list, in order, with the models already turned into quads.</summary>
sealed class DrawCalls(ImpostorQuads models)
{
    readonly DepthOrder order = new();
    readonly List<ImpostorQuads.Run> runs = [];

    public List<DrawCall> All { get; } = [];
    public int Count => All.Count;

    /// <summary>Something changes by itself: a picture that is the same still has to be drawn again.</summary>
    public bool IsMoving { get; private set; }
    public bool HasMasks { get; private set; }

    public void Build(DrawList list, Vector2 size)
    {
        All.Clear();
        IsMoving = HasMasks = false;
        models.Begin(size);
        foreach (var i in order.Sort(list.Commands)) Add(list, i);
    }

    void Add(DrawList list, int index)
    {
        ref readonly var command = ref list.Commands[index];
        HasMasks |= command.Mask != MaskUse.None;
        if (command.Model == null)
        {
            IsMoving |= command.Material?.Shader == ShaderNames.Sheen;
            if (command.IndexCount > 0) All.Add(DrawCall.Of(index, list));
            return;
        }
        runs.Clear();
        models.Add(command, list.Cameras[command.Camera], runs);
        foreach (var run in runs) All.Add(DrawCall.Of(index, list, run, models.Vertices.Slice(run.First / 6 * 4, run.Count / 6 * 4)));
    }
}
