using static Varnlake.Content.Kit;

namespace Varnlake.Content;

/// <summary>The real window with a name and all flags in it.</summary>
static class NameSample
{
    public static RectNode Make()
    {
        var window = (RectNode)new ChangeNameView().ToPiece().Asset.Instantiate();
        window.GetBelow<InputField>(inactiveToo: true)!.Text = "Lena";
        var flag = window.GetBelow<Toggle>(inactiveToo: true)!;
        for (var i = 0; i < SortPerson.Flags; i++)
        {
            var copy = flag.Node.Copy(flag.Node.Parent);
            copy.Find("Background/AreaIcon")!.Get<Image>()!.Sprite = Atlases.Sprite($"land_{i}");
            copy.Get<Toggle>()!.IsOn = i == 1;
        }
        flag.Node.Active = false;
        return View(MenuSample.Scene(), Dark(), window);
    }
}
