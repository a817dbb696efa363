namespace Varnlake.UI.MainMenu;

/// <summary>The player was faster than his opponent.</summary>
public sealed class TurnamentWinUI : DuelEndUI
{
    const double NextComes = 1.3;

    [Part] Button BtnGet;

    protected override void OnCreate()
    {
        OnClick(BtnGet, Collect);
        Player.IsWinShowInterest = true;
        ShowEnd(isWon: true).Insert(NextComes, BtnGet.Node.Pop());
    }

    /// <summary>The prize waits on the page of the tournament.</summary>
    void Collect()
    {
        if (!IsLeaving) CloseSelf();
    }

    protected override Button BackButton => BtnGet;
}
