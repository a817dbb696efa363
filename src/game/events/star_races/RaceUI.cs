namespace Varnlake.UI.MainMenu;

/// <summary>A window of a race.</summary>
public abstract class RaceUI : EventUI
{
    [Part] protected RectNode Sheet;
    [Part] Button btn_Close;

    private protected abstract Race Race { get; }

    protected RaceUI() => CloseAnim = EUIAnim.ScaleOut;

    protected override void OnCreate()
    {
        base.OnCreate();
        OnClick(btn_Close, GoBack);
    }
}
