namespace Varnlake;

/// <summary>A racer in the strip below the window before a level.</summary>
public sealed class AheadRankItem : Component
{
    public Image? ImgRankBg, ImgAvatar, ImgNumBg, ImgIcon, ImgRank;
    public Label? TxtName, TxtScore, TxtRank;
    public Node? PnlContent;
}
