namespace Varnlake.UI.MainMenu;

/// <summary>A window of a race. The tabs of the menu make room for it, and whoever came from a level goes back there.</summary>
public abstract class RaceUI : BaseUI
{
    [Part] protected RectNode Sheet;
    [Part] protected Button btn_Close;

    protected static GamControl Game => GamControl.I;
    protected static ActMode Events => Game.activityModel;
    private protected abstract Race Race { get; }

    /// <summary>Another window of the race comes next: nothing else has to be shown.</summary>
    protected bool leadsOn;

    protected RaceUI() => CloseAnim = EUIAnim.FadeOut;

    protected override void OnCreate()
    {
        MsgDispatcher.SendMessage(GameEvent.CloseTagUI, 0);
        OnClick(btn_Close, Close);
        ComeIn(Entrance());
    }

    protected virtual void ComeIn(Sequence story) => story.Insert(0, Sheet.ScaleFrom(.8f, .3).Ease(Ease.OutBack));

    protected override void CloseBefore()
    {
        if (leadsOn) return;
        MsgDispatcher.SendMessage(GameEvent.CloseTagUI, 1);
        if (!Game.IsInTheMainUI) Game.ShowAheadUI_Queue();
    }
}
