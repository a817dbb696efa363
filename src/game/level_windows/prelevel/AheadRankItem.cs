namespace Varnlake;

/// <summary>A racer in the strip below the window before a level.</summary>
public sealed class AheadRankItem : Component
{
    const double Step = .2;

    public Image? ImgRankBg, ImgAvatar, ImgNumBg, ImgIcon, ImgRank;
    public Label? TxtName, TxtScore, TxtRank;
    public Node? PnlContent;

    int place, slot, count;
    bool isPlayer;

    /// <param name="slot">Where it stands in the strip, counted from 0.</param>
    /// <param name="place">Among those in the strip, counted from 0.</param>
    /// <param name="step">To the next row.</param>
    /// <param name="count">All in the strip.</param>
    /// <param name="before">Those who are ahead of all of them.</param>
    public void SetData(
        bool isPlayer, int slot, int place, string name, int score, int area, bool fromServer, float step, int count,
        int before = 0)
    {
        (this.isPlayer, this.slot, this.place, this.count) = (isPlayer, slot, place, count);
        Node.Active = true;
        if (!fromServer) ImgIcon.SetSprite("ItemIcon2", "ahead", true);
        ImgRank!.ShowPlace(TxtRank!, before + place + 1);
        // Before the first level all are equal.
        if (score == 0) (ImgRank!.Node.Active, TxtRank!.Text) = (false, "");
        ImgNumBg!.Node.Active = score > 0;
        if (isPlayer)
        {
            ImgRankBg.SetSprite("Item2", "ahead");
            ImgNumBg.SetSprite("Num2", "ahead");
        }
        (TxtScore!.Text, TxtName!.Text) = (score.ToString(), name);
        ImgAvatar.ShowFlag(area);
        ShowContent(true);
    }

    public void ShowContent(bool visible) => PnlContent!.Active = visible;

    /// <summary>The player passes whoever is behind, and each of those moves back one place as that happens.</summary>
    public void DoActoin(float step)
    {
        if (place == slot || step == 0) return;
        var x = Node.LocalPosition.X;
        if (isPlayer) Node.MoveXTo(x + step * (slot - place), (slot - place) * Step).Ease(Ease.Linear);
        else Node.MoveXTo(x - step, Step).Ease(Ease.Linear).Delay((count - place) * Step);
    }
}
