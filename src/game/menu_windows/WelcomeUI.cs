namespace Varnlake.UI.MainMenu;

/// <summary>The market on its opening day: the name of the game, a button that cheers, and the settings.</summary>
public sealed class WelcomeUI : BaseUI
{
    const int PaperBits = 6;

    [Part] Button BtnPlay, BtnSet;
    [Part] Node Logo, Stall;

    protected override void OnCreate()
    {
        Module.Close<LoadUI>();
        GamControl.I.activityModel.InitHp();
        OnClick(BtnPlay, Cheer);
        OnClick(BtnSet, () => Module.Show<SetUI>(SetUI.FromMenu));
    }

    void Cheer()
    {
        GameFrameEntry.GetModule<EffectModule>().Show(PaperBits, Stall);
        Logo.StopTweens();
        Logo.LocalScale = Vector3.One;
        Logo.ScaleTo(1.08f, 0.16).Legs(2, backAndForth: true);
    }
}
