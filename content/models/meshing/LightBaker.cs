using static Varnlake.Content.Modelling.Blend;

namespace Varnlake.Content.Modelling;

/// <summary>
/// Bakes ambient occlusion and shadow: how open each place of a model is, and whether the main light reaches it.
/// </summary>
sealed class LightBaker(Model model)
{
    const float ShadowLength = 7;

    readonly float reach = (float)model.Reach;
    readonly Vector3 light = Vector3.Transform(Shading.KeyLight, Standing.Back(model));

    /// <summary>1 = open sky, 0 = deep in a corner.</summary>
    public float Openness(Vector3 p, Vector3 normal)
    {
        float closed = 0, weight = 1;
        for (var i = 1; i <= 4; i++)
        {
            var height = reach * i / 4;
            closed += MathF.Max(0, height - model.Distance(p + normal * height)) * weight;
            weight *= .62f;
        }
        return Clamp(1 - 1.15f * closed / reach);
    }

    /// <summary>1 = in full light, 0 = in the shadow of another part, soft between.</summary>
    public float Light(Vector3 p, Vector3 normal)
    {
        if (Vector3.Dot(normal, light) < -.35f) return 0;
        var start = p + normal * .09f;
        float lit = 1, way = .14f;
        while (way < ShadowLength && lit > 0)
        {
            var free = model.Distance(start + light * way);
            lit = MathF.Min(lit, .5f + 6 * free / way);
            way += Math.Clamp(free, .05f, .6f);
        }
        return Step(0, 1, lit);
    }
}

/// <summary>How a model stands before the player: turned round the upright axis.</summary>
static class Standing
{
    public static Quaternion Out(Model model) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, (float)model.Turned * Degree);

    public static Quaternion Back(Model model) => Quaternion.Conjugate(Out(model));
}
