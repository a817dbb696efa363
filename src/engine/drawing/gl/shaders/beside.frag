// Beside the game: the colors of its edge go on into the dusk. Mixed with a deep violet they stay colors; darkened alone they turn to mud.
in vec2 at;

uniform sampler2D picture;

out vec4 result;

void main()
{
    const vec3 dusk = vec3(0.227, 0.165, 0.333);
    result = vec4(mix(texture(picture, vec2(0.5, at.y)).rgb, dusk, mix(0.2, 0.6, at.x)), 1.0);
}
