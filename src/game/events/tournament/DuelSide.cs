namespace Varnlake.UI.MainMenu;

/// <summary>One of the two in a level of the tournament, by flag and name.</summary>
public class DuelSide : PartGroup
{
    [Part("*Area")] public Image Flag = null!;
    [Part("*Name")] Label name = null!;

    public RectNode Place => Flag.Rect;

    public void Show(SortPerson? person)
    {
        if (person == null) return;
        Flag.ShowFlag(person.area);
        name.Text = person.name;
    }

    /// <summary>It is this one's turn to be looked at.</summary>
    public void Announce() => name.Node.Kick(1.3f);

    /// <summary>Both sides crash together.</summary>
    /// <param name="place">A part there.</param>
    /// <param name="layer">That of the window.</param>
    public static void Clash(Node place, SortingLayer layer)
    {
        UIAudioManager.PlaySound(AudioParams.Battle);
        GameFrameEntry.GetModule<EffectModule>().Show(EffectParams.Clash, Vector3.Zero, place, (int)layer, EffectParams.OverAll);
    }
}

/// <summary>The same with the way to the end, which decides.</summary>
public class ScoredSide : DuelSide
{
    [Part("*ProgressTxt")] public Label Progress = null!;
}

/// <summary>While the duel goes on there are also the stars won.</summary>
public sealed class StarredSide : ScoredSide
{
    [Part("*StarCount")] public Label Stars = null!;
}
