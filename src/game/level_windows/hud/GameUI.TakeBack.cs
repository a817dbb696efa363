namespace Varnlake.UI.MainMenu;

// Where moves are counted a small button beside the boosters takes the last one back, once a level.
public sealed partial class GameUI
{
    internal const string TakeBackNews = "Ui.TakeBackNews";

    [Part] RectNode TakeBackBg;
    [Part] Button BtnTakeBack;

    bool hasTakeBack;

    void SetUpTakeBack() => OnClick(BtnTakeBack, () =>
    {
        if (Game.GameState == GameState.Gaming) BoxContent.Instance?.TakeBack();
    });

    /// <param name="isThere">It comes with the first move, and goes when it is used.</param>
    /// <param name="isReady">There is a move to take back. Until then it rests.</param>
    internal void ShowTakeBack(bool isThere, bool isReady)
    {
        const float Resting = .45f;
        TakeBackBg.StopTweens();
        if (isThere)
        {
            (TakeBackBg.Active, TakeBackBg.LocalScale, BtnTakeBack.Interactable) = (true, Vector3.One, isReady);
            TakeBackBg.Need<CanvasGroup>().Alpha = isReady ? 1 : Resting;
            if (!hasTakeBack) TakeBackBg.Pop();
        }
        else if (TakeBackBg.Active) TakeBackBg.ScaleTo(0, .16).Ease(Ease.InBack).Then(() => TakeBackBg.Active = false);
        hasTakeBack = isThere;
        if (isReady || !Tells(TakeBackNews)) return;
        KeepNews(0);
        LetNewsGo();
    }

    internal void TellNewsOfTakeBack() => TellNews(TakeBackNews, below: TakeBackBg);
}
