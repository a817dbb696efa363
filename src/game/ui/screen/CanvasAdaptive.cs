using System.Collections;

namespace GameFrame;

/// <summary>Keeps the interface in the proportions it was drawn for, whatever the shape of the screen.</summary>
public sealed class CanvasAdaptive : Component, IEachFrame
{
    /// <summary>What governs the scale: 0 the width, 1 the height.</summary>
    public float widthControlsHeightFactor;
    public float heightControlsWidthFactor = 1;

    /// <summary>On a screen wider than the design the windows keep the design's width.</summary>
    public bool isHeightCtrWidthFixedWidth = true;

    Canvas scaler = null!;
    AspectKeeper ratioFitter = null!;
    float lastRatio, whRatioConst;

    float Ratio => Engine.Screen.Width / Engine.Screen.Height;

    public void EachFrame()
    {
        if (Ratio != lastRatio) Adapt();
    }

    protected override void OnCreated()
    {
        scaler = Node.Need<Canvas>();
        ratioFitter = Node.Need<AspectKeeper>();
        whRatioConst = scaler.Reference.X / scaler.Reference.Y;
        AppSetting.IsPortrait = scaler.Reference.X < scaler.Reference.Y;
        AppSetting.isHeightCtrWidthFixedWidth = isHeightCtrWidthFixedWidth;
        Adapt();
    }

    void Adapt()
    {
        lastRatio = Ratio;
        var isWide = AppSetting.IsPortrait && lastRatio > whRatioConst;
        scaler.Match = isWide ? heightControlsWidthFactor : widthControlsHeightFactor;
        ratioFitter.Mode = isWide ? AspectMode.HeightControlsWidth : AspectMode.WidthControlsHeight;
        ratioFitter.Ratio = lastRatio;
        GameFrameEntry.HaveModule<UIModule>()?.FitRoot();
        StartCoroutine(Tell());
    }

    IEnumerator Tell()
    {
        yield return Wait.Seconds(1);
        var (design, screen) = (scaler.Reference, Engine.Screen.Size);
        Log.Info($"DesignResolutionInfo:{{designWidth={design.X}, designHeight={design.Y} , scaleX=0，scaleY=0，" +
            $"scaleWidth={screen.X}, scaleHeight={screen.Y}}}");
    }
}
