namespace Varnlake;

// The shell of an egg, in pieces. The first is the whole shell: the others come to light when it cracks.
public sealed partial class ModelItem
{
    /// <summary>Pieces that have not broken off yet.</summary>
    internal int ShellsLeft { get; private set; }

    /// <summary>Whole again.</summary>
    internal void InitEgg()
    {
        ShellsLeft = IsEgg ? Node.ChildCount : 0;
        for (var i = 0; i < ShellsLeft; i++) Node.ChildAt(i).SetVisible(i == 0);
    }

    /// <summary>The next piece breaks off.</summary>
    /// <returns>Where it was; none when the egg has hatched.</returns>
    internal Node? RemoveShell()
    {
        if (ShellsLeft == 0) return null;
        if (ShellsLeft == Node.ChildCount)
            foreach (var piece in Node.Children) piece.SetVisible(true);
        var shell = Node.ChildAt(Node.ChildCount - ShellsLeft--);
        shell.SetVisible(false);
        return shell.Find("EffectPos");
    }
}
