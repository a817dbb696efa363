// The light for models: the same formula as in Shading.cs, with its numbers.
// use: Shading

struct Surface
{
    vec3 color;
    vec3 normal;
    float gloss;
    float open;
    float lit;
    float warmth;
    float metal;
};

// Shade keeps its color: yellow goes to orange, pink to red, nothing to gray.
vec3 shadeOf(vec3 c)
{
    float most = max(c.r, max(c.g, c.b)) + 1e-4;
    return pow(c / most, vec3(1.55)) * most * vec3(1.10, 1.0, 1.04);
}

// The mirror image of a soft lamp: what makes plastic look expensive.
float lamp(vec3 ray, vec3 towards, float width, float height, float edge)
{
    float ahead = dot(ray, towards);
    if (ahead <= 0.05) return 0.0;
    vec3 side = normalize(cross(vec3(0.0, 1.0, 0.0), towards));
    vec2 q = abs(vec2(dot(ray, side), dot(ray, cross(towards, side))) / ahead) - vec2(width, height);
    return 1.0 - smoothstep(-edge, edge * 0.6, length(max(q + edge, 0.0)) - edge);
}

float highlight(vec3 n, vec3 eye, float gloss)
{
    vec3 ray = reflect(-eye, n);
    float edge = pow(1.0 - max(dot(n, eye), 0.0), 4.0);
    float broad = pow(max(dot(n, normalize(KEY + eye)), 0.0), mix(10.0, 42.0, gloss)) * (0.07 + 0.14 * gloss);
    float window = lamp(ray, WINDOW) * gloss * (0.55 + 1.2 * edge) * 0.8;
    float strip = lamp(ray, STRIP) * gloss * 0.16;
    return broad + window + strip;
}

// Metal mirrors a small studio: bright above, warm below, a dark line between.
vec3 polished(Surface s, vec3 eye, float direct, float lit)
{
    float y = reflect(-eye, s.normal).y;
    vec3 studio = y > 0.0
        ? mix(vec3(0.78, 0.80, 0.86), vec3(1.0, 1.02, 1.08), smoothstep(0.0, 0.7, y))
        : mix(vec3(0.50, 0.42, 0.42), vec3(0.80, 0.70, 0.62), smoothstep(0.0, 0.9, -y));
    studio *= mix(0.62, 1.0, smoothstep(0.0, 0.22, abs(y + 0.06)));
    return s.color * studio * (1.15 * (0.45 + 0.55 * s.open) * (0.6 + 0.4 * lit)) + s.color * KEY_COLOR * (direct * 0.28 * lit);
}

vec3 soften(vec3 c)
{
    return min(c, vec3(0.72)) + 0.28 * (1.0 - exp(-max(c - 0.72, 0.0) / 0.28));
}

vec3 toScreen(vec3 c)
{
    return max(1.055 * pow(clamp(c, 0.0, 1.0), vec3(0.416667)) - 0.055, 0.0);
}

vec3 light(Surface s, vec3 eye)
{
    vec3 n = s.normal;
    float facing = dot(n, KEY);
    float direct = clamp((facing + 0.3) / 1.3, 0.0, 1.0);
    float lit = 1.0 - (1.0 - s.lit) * SHADOW;
    vec3 shade = shadeOf(s.color);
    float skin = smoothstep(-0.55, 0.05, facing) * (1.0 - smoothstep(0.05, 0.65, facing));
    vec3 c = s.color * KEY_COLOR * (direct * (0.65 + 0.35 * direct) * lit);
    c += shade * mix(BOUNCE, SKY, 0.5 + 0.5 * n.y) * (0.35 + 0.65 * s.open);
    c += shade * SKIN_GLOW * (0.16 * s.warmth * skin * (0.4 + 0.6 * s.open));
    if (s.metal > 0.0) c = mix(c, polished(s, eye, direct, lit), s.metal * 0.8);
    float rim = pow(1.0 - max(dot(n, eye), 0.0), 2.5) * (0.35 + 0.65 * clamp(n.y * 0.6 + n.x * 0.45 + 0.35, 0.0, 1.0)) * 0.55;
    c += (RIM * 0.55 + s.color * 0.45) * (rim * (0.25 + 0.75 * s.open));
    c += vec3(1.0, 0.985, 0.95) * (highlight(n, eye, s.gloss) * (0.3 + 0.7 * lit) * (0.3 + 0.7 * s.open));
    return toScreen(soften(c));
}
