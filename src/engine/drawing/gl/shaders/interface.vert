// Flat triangles of the interface. Colours arrive straight and go on premultiplied, so that edges blend cleanly.
layout(location = 0) in vec3 place;
layout(location = 1) in vec4 tint;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec2 extra;

uniform mat4 camera;

out vec4 color;
out vec2 at;
out vec2 seen;
out vec2 change;

void main()
{
    gl_Position = camera * vec4(place, 1.0);
    color = vec4(tint.rgb * tint.a, tint.a);
    at = uv;
    change = extra;
    seen = gl_Position.xy / gl_Position.w;
}
