using System.Collections;

namespace Varnlake.UI.MainMenu;

/// <summary>
/// A booster is new: what it does, and a few of it as a gift that fly to its button, which says the same number. They set off by
/// themselves, and sooner after a press anywhere.
/// </summary>
public sealed class UnlockItemTipUI : PopupUI
{
    const int Icons = 3, FromBelow = 3;

    [Part] Button BtnGet;
    [Part] Image Icon;
    [Part] Label InfoTxt, CountTxt;

    /// <summary>What a gift has brought would fly through it.</summary>
    private protected override bool HasToWait => base.HasToWait || PurseUI.IsFilling;

    /// <summary>Its parts spring in by themselves.</summary>
    public UnlockItemTipUI() => OpenAnim = CloseAnim = EUIAnim.None;

    public PropType Prop => GetArg<PropType>(0);

    protected override void OnCreate()
    {
        Icon.ShowItem((int)Prop);
        CountTxt.Text = $"+{Player.GetPropData(Prop).count}";
        OnClick(BtnGet, () => Decide(OnClickGet));
        GoesByItself(() => Decide(OnClickGet));
    }

    protected override void ShowTexts()
    {
        var propConfig = Player.GetPropConfig(Prop);
        InfoTxt.Text = Lang(propConfig.describe).Replace("XX", propConfig.itemvalue.ToString());
    }

    protected override Button BackButton => BtnGet;
    protected override IEnumerator ClearAway() => FadeAway();

    /// <summary>They go on flying when the window is gone.</summary>
    void OnClickGet()
    {
        Player.NoteShown(Prop);
        Game.PlayBuildStarEffect("RewardIcon/" + Player.propDic[(int)Prop], Icons, Game.TipUIRoot!,
            Icon.Node.Position, GetArg<RectNode>(1)!.Position, 0, null, GetArg<Action>(2), false, FromBelow);
        Close();
    }
}
