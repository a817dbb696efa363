namespace Varnlake.UI.MainMenu;

/// <summary>One of the two in a level of the tournament, by flag and name.</summary>
public class DuelSide : PartGroup
{
    [Part("*Area")] public Image Flag = null!;
    [Part("*Name")] Label name = null!;

    public RectNode Place => (RectNode)Flag.Node;

    public void Show(SortPerson? person)
    {
        if (person == null) return;
        Flag.SetSprite("land_" + person.area, "success");
        name.Text = person.name;
    }
}

/// <summary>The same with the stars won.</summary>
public sealed class ScoredSide : DuelSide
{
    [Part("*StarCount")] public Label Stars = null!;
}
