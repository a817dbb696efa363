namespace Awning;

/// <summary>Shakes the scale in equal steps about its start value and ends exactly there.</summary>
/// <param name="perSecond">Swings a second.</param>
/// <param name="randomness">How far a swing may turn away from the even direction, in degrees.</param>
/// <param name="fades">The strength falls evenly to nothing.</param>
public sealed class ShakeTween(Node node, double seconds, Vector3 strength, int perSecond, float randomness, bool fades)
    : Tween(node)
{
    Vector3 rest;
    Vector3[] stops = [];

    public override double Duration => seconds;

    protected override void Begin()
    {
        rest = node.LocalScale;
        var count = Math.Max(2, (int)(perSecond * seconds));
        stops = new Vector3[count + 1];
        stops[0] = stops[count] = rest;
        for (var i = 1; i < count; i++)
        {
            var turn = Angles.ToRotation(new Vector3(0, 0, node.Engine.Random.Range(-randomness, randomness)));
            var power = fades ? 1 - i / (float)count : 1;
            stops[i] = rest + Vector3.Transform(strength, turn) * (i % 2 == 1 ? power : -power);
        }
    }

    protected override void Show(long leg, double part)
    {
        var at = part * (stops.Length - 1);
        var i = Math.Min((int)at, stops.Length - 2);
        node.LocalScale = at >= stops.Length - 1 ? rest : Vector3.Lerp(stops[i], stops[i + 1], (float)(at - i));
    }
}
