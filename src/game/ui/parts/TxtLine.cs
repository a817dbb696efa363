namespace GameFrame;

/// <summary>Underlines texts.</summary>
public sealed class TxtLine
{
    const string Piece = "_";

    public static TxtLine Instance => RunningGame.Get<TxtLine>();

    /// <summary>Makes a label the line under another one, as long as its text is now.</summary>
    public void CreateLink(Node? owner, Label line, Label? source)
    {
        if (!source.Exists()) return;
        var rect = line.Rect;
        rect.Name = "Underline";
        rect.SetParent(source.Node);
        rect.LocalScale = Vector3.One;
        rect.Stretch();
        line.Text = Piece;
        // Halves go to the even neighbor.
        var count = (int)MathF.Round(source.PreferredWidth / line.PreferredWidth);
        line.Text = string.Concat(Enumerable.Repeat(Piece, Math.Max(1, count)));
    }
}
