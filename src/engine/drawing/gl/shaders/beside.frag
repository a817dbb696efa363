// Beside the game. Where the picture ends, it comes back mirrored.
in vec2 at;

uniform sampler2D picture;
uniform vec4 color;
uniform float edge;
uniform float reach;

out vec4 result;

void main()
{
    float x = abs(mod(at.x + 1.0, 2.0) - 1.0);
    float shade = mix(0.68, 1.0, smoothstep(0.0, reach, abs(at.x - edge)));
    result = vec4(texture(picture, vec2(x, at.y)).rgb * color.rgb * shade, 1.0) * color.a;
}
