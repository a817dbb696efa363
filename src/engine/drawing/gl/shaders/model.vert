layout(location = 0) in vec3 place;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 paint;
layout(location = 3) in vec4 light;
layout(location = 4) in float clad;

uniform mat4 picture;
uniform mat4 turn;

out vec3 at;
out vec3 out_normal;
out vec3 own_normal;
out vec4 out_paint;
out vec4 out_light;
out float out_clad;

void main()
{
    gl_Position = picture * vec4(place, 1.0);
    at = place;
    own_normal = normal;
    out_normal = (turn * vec4(normal, 0.0)).xyz;
    // Color is kept as its root, so that eight bits tell dark tones apart.
    out_paint = vec4(paint.rgb * paint.rgb, paint.a);
    out_light = light;
    out_clad = clad;
}
