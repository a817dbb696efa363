namespace Varnlake;

// The shell of an egg, in pieces.
public sealed partial class ModelItem
{
    /// <summary>Pieces that have not broken off yet.</summary>
    internal int ShellsLeft { get; private set; }

    /// <summary>Whole again.</summary>
    internal void InitEgg()
    {
        ShellsLeft = IsEgg ? Node.ChildCount : 0;
        for (var i = 0; i < ShellsLeft; i++) Node.ChildAt(i).LocalScale = Vector3.One;
    }

    /// <summary>The next piece breaks off.</summary>
    /// <returns>Where it was; none when the egg has hatched.</returns>
    internal Node? RemoveShell()
    {
        if (ShellsLeft == 0) return null;
        var shell = Node.ChildAt(Node.ChildCount - ShellsLeft--);
        shell.LocalScale = Vector3.Zero;
        return shell.Find("EffectPos");
    }
}
