namespace GameFrame;

/// <summary>Comes to light after a moment whenever it is switched on: whoever waits for less than that sees nothing of it.</summary>
public sealed class LateIn : Component
{
    const double Delay = .4, Dawn = .2;

    protected override void OnEnabled()
    {
        var light = Node.Need<CanvasGroup>();
        light.StopTweens();
        light.Alpha = 0;
        light.FadeTo(1, Dawn).Delay(Delay).RealTime();
    }
}
