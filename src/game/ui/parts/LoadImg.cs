using System.Collections;

namespace GameFrame;

/// <summary>
/// Shows that something is on its way: a ring of ticks that turn, go one after the other, each with a last fast spin, and come
/// back in the same order.
/// </summary>
public sealed class LoadImg : Component, IEachStep
{
    const float TickAngle = 23.3f;
    const float SpinFactor = 2.23f, SpinSeconds = 0.347967f;
    const float TickSeconds = 0.123f, GoneSeconds = 1.23f, ThereSeconds = 2.23f;

    /// <summary>The ticks, around the ring.</summary>
    public Node[] gms = [];

    /// <summary>Degrees a second.</summary>
    public float s = 90;

    float[] segmentSpeeds = [];

    public void EachStep()
    {
        if (IsHidden) return;
        for (var k = 0; k < gms.Length; k++) gms[k].Turn(new Vector3(0, 0, -(float)Clock.Step * segmentSpeeds[k]));
    }

    protected override void OnCreated()
    {
        segmentSpeeds = new float[gms.Length];
        Array.Fill(segmentSpeeds, s);
        for (var k = 0; k < gms.Length; k++) gms[k].LocalAngles = new Vector3(0, 0, -TickAngle * k);
        StartCoroutine(GoAndComeBack());
    }

    // Hidden things have no size. A spinner that nobody sees must not make the screen be drawn again and again.
    bool IsHidden => Node.WorldScale == Vector3.Zero;

    IEnumerator GoAndComeBack()
    {
        for (var comes = false; ; comes = !comes)
        {
            for (var k = gms.Length - 1; k >= 0; k--)
            {
                while (IsHidden) yield return null;
                StartCoroutine(Spin(k));
                yield return Wait.Seconds(TickSeconds);
                gms[k].Active = comes;
            }
            yield return Wait.Seconds(comes ? ThereSeconds : GoneSeconds);
            if (comes) continue;
            for (var k = 0; k < gms.Length; k++) gms[k].WorldAngles = new Vector3(0, 0, -TickAngle * k);
        }
    }

    IEnumerator Spin(int k)
    {
        segmentSpeeds[k] = s * SpinFactor;
        yield return Wait.Seconds(SpinSeconds);
        segmentSpeeds[k] = s;
    }
}
