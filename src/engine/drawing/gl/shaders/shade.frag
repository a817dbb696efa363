// The silhouette of a model, blurred once for good.
in vec2 at;

uniform sampler2D picture;
uniform vec2 edge;
uniform vec2 pixel;

out vec4 result;

void main()
{
    float sum = 0.0, weights = 0.0;
    for (int y = -3; y <= 3; y++)
    for (int x = -3; x <= 3; x++)
    {
        vec2 p = at + vec2(x, y) * pixel * 4.0;
        float weight = exp(-0.22 * float(x * x + y * y));
        bool inside = all(greaterThanEqual(p, vec2(0.0))) && all(lessThanEqual(p, edge));
        sum += inside ? texture(picture, p).a * weight : 0.0;
        weights += weight;
    }
    result = vec4(sum / weights);
}
