// Pictures are premultiplied as well, so one way of blending serves everything; light adds itself with alpha 0.
// The color has to come first: software drivers have a fast way for plain pictures that takes the two for each other otherwise.
#ifndef UNTINTED
in vec4 color;
#endif
in vec2 at;
#ifdef SHEEN
in vec2 seen;
#endif

uniform sampler2D picture;
uniform float bright;
uniform float time;

out vec4 result;

void main()
{
#ifdef UNTINTED
    // Most pictures are seen as they are. For a driver that draws in software the multiplication is half of the work.
    result = texture(picture, at);
#else
    vec4 texel = texture(picture, at);
#ifdef MASK
    // What is drawn as a mask cuts by the picture's shape, whatever its color.
    if (texel.a < 0.02) discard;
#endif
    vec4 c = texel * color;
#ifdef GRAY
    c.rgb = vec3(dot(c.rgb, vec3(0.30, 0.59, 0.11)));
#endif
#ifdef DARK
    c.rgb *= 0.62;
#endif
#ifdef BRIGHT
    c.rgb = min(c.rgb * bright, vec3(c.a));
#endif
#ifdef SHEEN
    // A slanted band of light crosses the screen every two seconds.
    float band = seen.x + seen.y * 0.35 - (fract(time * 0.5) * 4.0 - 2.0);
    c.rgb += c.a * 0.55 * smoothstep(0.16, 0.0, abs(band)) * (1.0 - c.rgb);
#endif
#ifdef LIGHT
    c.a = 0.0;
#endif
    result = c;
#endif
}
