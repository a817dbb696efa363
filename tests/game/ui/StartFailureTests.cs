using Varnlake.Tests.Core;
using Varnlake.Tests.Resources;

namespace Varnlake.Tests.UI;

/// <summary>Not even the views that come with the program are there.</summary>
public sealed class StartFailureTests : InterfaceTest
{
    Node? Message => Engine.Scenes.Find("message");

    void Press(string caption)
    {
        Engine.Step();
        Click(Message!.GetAllBelow<Button>().Single(button => button.Node.GetBelow<Label>()!.Text == caption).Node);
    }

    [Fact]
    public void A_plain_message_asks_until_all_that_failed_goes_well()
    {
        var (tries, others) = (0, 0);
        StartFailure.Guard(() =>
        {
            if (++tries < 3) throw new FileNotFoundException("No store.");
        });
        Assert.True(Lines.Have("The game can't start: No store."));
        Press("Try again");
        StartFailure.Show(() => others++);
        Press("Try again");
        Engine.Step();
        Assert.Equal((3, 1, null), (tries, others, Message));
    }

    [Fact]
    public void A_dialog_of_another_version_of_the_program_is_not_needed()
    {
        ComponentType.Register(typeof(LaterPart).Assembly, typeof(LaterPart).Namespace!);
        LaterPart.IsKnown = true;
        BuiltIn(("UI/ConfirmUI", () => new RectNode { With = { new LaterPart() } }));
        LaterPart.IsKnown = false;
        StartFailure.Show(() => { });
        Press("Try again");
        Engine.Step();
        Assert.Null(Message);
    }

    [Fact]
    public void The_player_can_leave()
    {
        StartFailure.Show(() => { });
        Press("Quit");
        Assert.True(Engine.IsQuitting);
    }
}
