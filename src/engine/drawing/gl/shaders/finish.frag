// A model as it is kept: over its outline, over its shadow. All in real pixels from the model's lower left corner.
in vec2 at;

uniform sampler2D picture;
uniform sampler2D shade;
uniform vec2 from;
uniform vec2 size;
uniform vec2 picture_size;
uniform vec4 shade_part;
uniform float reach;
uniform vec2 fall;
uniform float dark;
uniform vec4 foot;
uniform float gray;
uniform vec4 outline;
uniform float width;

out vec4 result;

const vec3 INK = vec3(0.05, 0.13, 0.22);
const float BREATH = 0.03;

// Its outermost pixels are empty. Nearer to the edge than their middles, whatever lies beside it would shine in.
vec4 model(vec2 p)
{
    bool inside = all(greaterThan(p, vec2(0.0))) && all(lessThan(p, size));
    return inside ? texture(picture, (from + clamp(p, vec2(0.5), size - 0.5)) / picture_size) : vec4(0.0);
}

// How near the model is, as a ring of taps sees it.
float around(vec2 p)
{
    float most = 0.0;
    for (int i = 0; i < 24; i++)
    {
        float angle = float(i) * 0.2618;
        most = max(most, model(p + vec2(cos(angle), sin(angle)) * width).a);
    }
    return most;
}

void main()
{
    vec4 c = model(at);
    // Gray loses the color, but keeps the shape.
    c.rgb = mix(c.rgb, vec3(0.548, 0.728, 0.775) * (0.41 * c.a + dot(c.rgb, vec3(0.21, 0.385, 0.105))), gray);

    vec2 shadowed = clamp((at - fall + reach) / (size + 2.0 * reach), 0.01, 0.99);
    // It never quite ends. Cut off, its last breath would be a line beside the model.
    float fallen = max(texture(shade, mix(shade_part.xy, shade_part.zw, shadowed)).a - BREATH, 0.0) * dark;
    vec2 step = (at - foot.xy) / foot.zw;
    float contact = clamp(1.0 - dot(step, step), 0.0, 1.0) * 0.62 * dark;
    float shadow = 1.0 - (1.0 - fallen) * (1.0 - contact);
    vec4 under = vec4(INK * shadow, shadow);
#ifdef OUTLINE
    float ring = around(at) * outline.a;
    under = vec4(outline.rgb * ring, ring) + under * (1.0 - ring);
#endif
    result = c + under * (1.0 - c.a);
}
