namespace GameFrame;

/// <summary>Makes a button flat and wide for as long as it is pressed.</summary>
public sealed class ButtonDoScale : Component, IPressHandler
{
    const double Seconds = .2;

    public void OnPress(PointerEvent e) => ScaleTo(1.05f, .95f);
    public void OnRelease(PointerEvent e) => ScaleTo(1, 1);

    void ScaleTo(float width, float height)
    {
        Node.StopTweens();
        Node.ScaleTo(new Vector3(width, height, Node.LocalScale.Z), Seconds);
    }
}
