// Blurs a silhouette along one direction; a second round along the other makes it soft all around.
in vec2 at;

uniform sampler2D picture;
uniform vec4 used;
uniform vec2 reach;

out vec4 result;

void main()
{
    // Nearer to the edge than the middles of its outermost pixels, whatever lies beside it would shine in.
    vec2 edge = 0.5 / vec2(textureSize(picture, 0));
    float sum = 0.0, weights = 0.0;
    for (int i = -4; i <= 4; i++)
    {
        vec2 p = at + float(i) * 0.25 * reach;
        float weight = exp(-0.14 * float(i * i));
        bool inside = all(greaterThanEqual(p, used.xy)) && all(lessThanEqual(p, used.zw));
        sum += inside ? texture(picture, clamp(p, used.xy + edge, used.zw - edge)).a * weight : 0.0;
        weights += weight;
    }
    result = vec4(sum / weights);
}
