// Beside the game: the colours of its edge, darker the further away.
in vec2 at;

uniform sampler2D picture;

out vec4 result;

void main()
{
    result = vec4(texture(picture, vec2(0.5, at.y)).rgb * mix(0.66, 0.42, at.x), 1.0);
}
