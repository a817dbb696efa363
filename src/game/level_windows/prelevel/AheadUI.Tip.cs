namespace Varnlake.UI.MainMenu;

// A new booster is a gift, and is pointed at once.
public partial class AheadUI
{
    /// <summary>Seconds after which the boosters lie on their sheet.</summary>
    const float Laid = .6f;

    [Part] RectNode TipReverse, TipArrow;
    [Part] Node TipBg, BoostersTxt;
    [Part] Label TipTxt;
    [Part] Button BtnTip, TipBlack, TipPlay, TipBooster;

    /// <summary>Heights above the middle: of the hole in the dark, and of the arrow over it, up and down.</summary>
    protected virtual (float Hole, float High, float Low) TipHeights => (167.1f, 430, 360);

    void CheckUnlockTips()
    {
        OnClick(BtnTip, PlayFromTip);
        OnClick(TipBlack, PlayFromTip);
        OnClick(TipPlay, PlayFromTip);
        // It comes along already. Whoever presses it or another one wants to choose.
        OnClick(TipBooster, HideTip);
        BoosterSlot? shown = null;
        foreach (var slot in Slots.Where(slot => slot is { IsNew: true, IsKnown: false }))
        {
            (slot.IsKnown, shown) = (true, slot);
            slot.Stock.count = Math.Max(1, slot.Stock.count);
        }
        ShowTip(false);
        if (shown == null) return;
        RefreshBoosters();
        PointAt(shown);
        After(Laid, () =>
        {
            if (IsLeaving) return;
            ShowTip(true);
            TipReverse.Parent!.FadeIn(.2).RealTime();
            FadeRoom(0, .2);
        }, gameTime: false);
    }

    /// <summary>What lies where the tip needs room.</summary>
    private protected virtual Node[] TipRoom => [BoostersTxt];

    void FadeRoom(float alpha, double seconds)
    {
        foreach (var part in TipRoom) part.Need<CanvasGroup>().FadeTo(alpha, seconds).RealTime();
    }

    void ShowTip(bool isShown)
    {
        TipReverse.Active = TipArrow.Active = TipBg.Active = isShown;
        foreach (var way in (Button[])[TipBlack, TipPlay, TipBooster]) way.Node.Active = isShown;
    }

    void PointAt(BoosterSlot slot)
    {
        var (x, (hole, high, low)) = (slot.Button.Rect.Anchored.X, TipHeights);
        var amount = DataHelpTool.AddColor(slot.Config.itemvalue.ToString(), 1, .92156863f, .015686275f, 1);
        TipTxt.Text = Lang(slot.Config.describe).Replace("XX", amount);
        (TipReverse.Anchored, TipBooster.Rect.Anchored) = (new Vector2(x, hole), new Vector2(0, hole));
        TipArrow.Anchored = new Vector2(x, high);
        TipArrow.SlideTo(new Vector2(x, low), .45).Endless(backAndForth: true);
    }

    void PlayFromTip()
    {
        HideTip();
        OnClickPlay();
    }

    /// <summary>Its dark reaches beyond the screen, and would go on covering it while the window shrinks.</summary>
    protected override void CloseBefore() => HideTip();

    void HideTip()
    {
        // It may go before its view has come.
        if (TipReverse is not { Active: true }) return;
        var all = TipReverse.Parent!.Need<CanvasGroup>();
        all.TakesHits = false;
        all.StopTweens();
        FadeRoom(1, .1);
        all.FadeTo(0, .1).RealTime().Then(() => ShowTip(false));
    }
}
