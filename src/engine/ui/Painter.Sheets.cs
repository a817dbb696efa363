namespace Awning;

// A branch that fades does so as one sheet, like a photograph of it. Were each of its parts made transparent by itself, what lies behind
// a part would shine through: the wall through the shelf, the panel through its buttons.
public sealed partial class Painter
{
    /// <summary>Soft edges reach so far beyond what is measured, in game pixels.</summary>
    const float Soft = 2;

    /// <summary>For each group the one above that fades as a whole, or it itself; -1 is none.</summary>
    readonly List<int> sheets = [];
    readonly List<int> sizes = [];
    int sheet = -1, kept;
    Box sheetBox;
    DrawBeside[] keptBeside = [];

    void MeasureGroups()
    {
        alphas.Clear();
        sheets.Clear();
        CountParts();
        for (var i = 0; i < order.Groups.Length; i++)
        {
            var (part, above, _, _) = order.Groups[i];
            var outer = above < 0 ? -1 : sheets[above];
            var fades = outer < 0 && part.Alpha is > 0 and < 1 && sizes[i] > 1;
            sheets.Add(fades ? i : outer);
            alphas.Add((above < 0 ? 1 : alphas[above]) * (fades ? 1 : part.Alpha));
        }
    }

    /// <summary>A single part needs no sheet.</summary>
    void CountParts()
    {
        sizes.Clear();
        var fades = false;
        foreach (var (part, _, _, _) in order.Groups)
        {
            sizes.Add(0);
            fades |= part.Alpha is > 0 and < 1;
        }
        if (!fades) return;
        foreach (ref readonly var next in order.Items)
        {
            if (next.IsShape || next.Part is Graphic { HasPicture: false } or Panorama) continue;
            for (var i = next.Group; i >= 0; i = order.Groups[i].Above) sizes[i]++;
        }
    }

    void BeginSheet(int next, int eye)
    {
        sheet = next;
        if (sheet < 0) return;
        kept = list.Commands.Length;
        sheetBox = new Box(new Vector2(float.MaxValue), new Vector2(float.MinValue));
        list.Add(new DrawCommand { Sheet = SheetUse.Keep, Camera = eye });
    }

    void EndSheet()
    {
        if (sheet < 0) return;
        var place = sheetBox.Width > 0 ? sheetBox.Grow(Soft).Common(sight.Screen) : default;
        list.Confine(kept, place);
        list.Add(list.Commands[kept] with { Sheet = SheetUse.Return, Faded = 1 - order.Groups[sheet].Part.Alpha });
        sheet = -1;
    }

    /// <summary>What lies beside the game turns into the next picture with it.</summary>
    void DissolveBeside(in DrawCommand last)
    {
        if (last.Sheet == SheetUse.KeepAll) keptBeside = list.Beside.ToArray();
        else
            foreach (var part in keptBeside)
                list.Add(part with { Color = part.Color.WithAlpha(part.Color.A * last.Faded) }, engine.Screen.Height);
    }

    void Cover(Box box, int batch)
    {
        cover.Add(box, batch);
        if (sheet >= 0) sheetBox = sheetBox.Around(box);
    }
}
