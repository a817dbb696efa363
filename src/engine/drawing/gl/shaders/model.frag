// use: lighting.glsl
in vec3 at;
in vec3 out_normal;
in vec3 own_normal;
in vec4 out_paint;
in vec4 out_light;
in float out_clad;

uniform vec3 eye;
uniform float gloss;
uniform vec4 cloth;
uniform sampler2D skin;
uniform vec3 skin_from;
uniform vec3 skin_size;
uniform float skin_tiles;

out vec4 result;

void main()
{
    Surface s;
    s.normal = normalize(out_normal);
    s.color = out_paint.rgb;
    s.gloss = out_paint.a * gloss;
    s.open = out_light.x;
    s.lit = out_light.y;
    s.warmth = out_light.z * 1.25;
    s.metal = out_light.w;
#ifdef SKIN
    // The picture is laid on from the front and from above. Its edges go round both sides.
    vec3 side = abs(own_normal);
    vec3 p = (at - skin_from) / skin_size;
    vec3 texel = texture(skin, vec2(clamp(p.x, 0.01, skin_tiles - 0.01), side.y > max(side.x, side.z) ? p.z : p.y)).rgb;
    s.color *= mix(vec3(1.0), texel * texel, out_clad);
#endif
#ifdef WRAPPED
    // A dotted cloth hides all that is painted on it, but not its shape.
    vec2 dot_at = at.xy / 0.075;
    dot_at.x += 0.5 * mod(floor(dot_at.y), 2.0);
    float dotted = 1.0 - smoothstep(0.2, 0.3, length(fract(dot_at) - 0.5));
    s.color = mix(cloth.rgb * cloth.rgb, vec3(1.0), 0.35 * dotted);
    s.gloss = 0.0;
    s.metal = 0.0;
#endif
#ifdef STANDING
    // What stands on something gets less light near its foot and at its sides.
    float foot = clamp(1.0 - at.y / 0.15, 0.0, 1.0);
    foot *= foot * (0.75 - 0.25 * s.normal.y);
    s.open *= (1.0 - 0.8 * foot) * (1.0 - 0.3 * s.normal.x * s.normal.x);
    s.lit *= 1.0 - 0.6 * foot;
#endif
    result = vec4(light(s, eye), 1.0);
}
