// Flat triangles of the interface. Colors arrive straight and go on premultiplied, so that edges blend cleanly.
layout(location = 0) in vec3 place;
layout(location = 1) in vec4 tint;
layout(location = 2) in vec2 uv;
#ifdef DEEP
layout(location = 3) in vec2 depth;
#endif

uniform mat4 camera;
uniform float up;

#ifndef UNTINTED
out vec4 color;
#endif
out vec2 at;
#ifdef SHEEN
out vec2 seen;
#endif

void main()
{
    gl_Position = camera * vec4(place, 1.0);
#ifdef DEEP
    // Already on the screen, but with its distance, so that its picture runs away in perspective.
    gl_Position *= depth.x;
#endif
#ifndef UNTINTED
    color = vec4(tint.rgb * tint.a, tint.a);
#endif
    at = uv;
#ifdef SHEEN
    seen = gl_Position.xy / gl_Position.w;
#endif
    // An edge in the very middle of pixels takes the same row either way.
    gl_Position.y = (gl_Position.y + 1e-5 * gl_Position.w) * up;
}
