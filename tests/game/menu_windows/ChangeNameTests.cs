using Varnlake.Content;
using Varnlake.Tests.UI;
using Varnlake.UI.MainMenu;

namespace Varnlake.Tests.MenuWindows;

public sealed class ChangeNameTests : WindowTest
{
    readonly ChangeNameUI window;
    int changes;

    public ChangeNameTests()
    {
        KVNSDKManager.InitSDK();
        Begin(View<ChangeNameView>(), View<ToastView>());
        Tables.dicPersonName[0] = new PersonNameConfig { Name = "Player_7" };
        DataManagerPool.Instance.AddModel(new GameMode());
        DataManagerPool.Instance.AddModel(new OrderMode());
        (Me.name, Me.area) = ("Ann", 7);
        MsgDispatcher.AddEventListener(GameEvent.OnChangeArea, _ => changes++);
        window = Module.Show<ChangeNameUI>()!;
        Engine.StepFor(0.5);
    }

    static SortPerson Me => Ranking.LocalPerson;

    InputField Field => window.Get<InputField>("Input")!;

    Toggle Flag(int area) => window.Get("Content")!.Find(area.ToString())!.Get<Toggle>()!;

    void Type(string text)
    {
        Click(Field);
        Engine.Input.Type(Key.End);
        Engine.Input.Type(text);
        Engine.StepFor(0.2);
    }

    /// <summary>As the next start of the game finds it.</summary>
    static OrderMode Saved()
    {
        var saved = new OrderMode();
        saved.OnInit();
        return saved;
    }

    [Fact]
    public void A_name_and_a_flag_are_told_at_once_and_kept_on_closing()
    {
        Assert.Equal(0, changes);
        Assert.Equal([7], Enumerable.Range(0, 30).Where(area => Flag(area).IsOn));
        Type("a_ é2");
        Assert.Equal(("Anna2", 1), (Me.name, changes));
        Click(Flag(12));
        Assert.Equal((12, 2, false), (Me.area, changes, Flag(7).IsOn));
        Assert.NotEqual("Anna2", Saved().LocalPerson.name);

        Engine.Input.Type(Key.Enter);
        Engine.StepFor(0.2);
        Assert.Null(Module.GetUI<ChangeNameUI>());
        var saved = Saved();
        Assert.Equal(("Anna2", 12), (saved.LocalPerson.name, saved.LocalPerson.area));
    }

    [Fact]
    public void A_press_beside_the_window_keeps_the_new_name()
    {
        Type("ie");
        window.PressBeside();
        Engine.StepFor(.5);
        Assert.Equal((null, "Annie"), (Module.GetUI<ChangeNameUI>(), Saved().LocalPerson.name));
    }

    /// <summary>And only then.</summary>
    [Fact]
    public void Letters_that_a_name_cannot_have_are_told()
    {
        Type("a1\n");
        Assert.Null(Module.GetUI<ToastUI>());
        Type("ü");
        Assert.NotNull(Module.GetUI<ToastUI>());
        Assert.Equal("Anna1", Me.name);
    }

    /// <summary>Whoever types fast presses Enter before his last letters were checked.</summary>
    [Theory, InlineData("ie", "Annie"), InlineData("ieDarn", "Annie")]
    public void Letters_right_before_the_end_are_kept_as_well(string typed, string kept)
    {
        Type("");
        Engine.Input.Push(new InputEvent(InputKind.Text, Text: typed));
        Engine.Input.Push(new InputEvent(InputKind.KeyDown, Key: Key.Enter));
        Engine.StepFor(0.5);
        Assert.Null(Module.GetUI<ChangeNameUI>());
        Assert.Equal(kept, Saved().LocalPerson.name);
    }

    [Fact]
    public void The_cross_and_the_back_key_keep_the_old_name_and_flag()
    {
        Type("zz");
        Click(Flag(12));
        Assert.Equal(("Annzz", 12), (Me.name, Me.area));
        Engine.Input.Type(Key.Escape);
        Engine.StepFor(0.5);
        Assert.Null(Module.GetUI<ChangeNameUI>());
        Assert.Equal(("Ann", 7), (Saved().LocalPerson.name, Saved().LocalPerson.area));
    }

    [Fact]
    public void Rude_words_are_cut_out_and_an_empty_field_gets_a_name_on_closing()
    {
        Type("DARNhe");
        Assert.Equal(("Annhe", "Annhe"), (Field.Text, Me.name));
        Field.Text = "Crabbe";
        Engine.StepFor(0.2);
        Assert.Equal("Crabbe", Me.name);
        Field.Text = "Crab7";
        Engine.StepFor(0.2);
        Assert.Equal(("7", "7"), (Field.Text, Me.name));
        Field.Text = "heDarnck";
        Engine.StepFor(0.2);
        Assert.Equal("", Field.Text);
        Click(window.Get("BtnClose")!);
        Assert.Equal("Player_7", Saved().LocalPerson.name);
    }

    [Fact]
    public void An_answer_to_an_older_text_comes_too_late()
    {
        Field.Text = "Darn";
        Field.Text = "Bo";
        Engine.StepFor(0.2);
        Assert.Equal(("Bo", "Bo", 1), (Field.Text, Me.name, changes));
    }

    [Fact]
    public void The_dice_bring_a_name_out_of_the_table()
    {
        Click(window.Get("PenBtn")!);
        Engine.StepFor(0.2);
        Assert.Equal(("Player_7", "Player_7"), (Field.Text, Me.name));
    }

    [Fact]
    public void Nobody_is_without_a_name()
    {
        Tables.dicPersonName.Clear();
        Me.name = "";
        Ranking.OnSave();
        Assert.Matches("^Player_[0-9]{1,3}$", Saved().LocalPerson.name);
    }
}
