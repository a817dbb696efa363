// Around the game. Where the picture ends, it comes back mirrored.
in vec2 at;

uniform sampler2D picture;
uniform vec4 color;
uniform vec3 edge;
uniform float reach;

out vec4 result;

void main()
{
    vec2 mirrored = abs(mod(at + 1.0, 2.0) - 1.0);
    float shade = mix(0.68, 1.0, smoothstep(0.0, reach, abs(dot(at, edge.xy) - edge.z)));
    result = vec4(texture(picture, mirrored).rgb * color.rgb * shade, 1.0) * color.a;
}
