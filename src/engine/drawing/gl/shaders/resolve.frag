// Each pixel the average of its samples. Drivers have a copy for that; one that draws in software makes its code anew at each start.
uniform sampler2DMS picture;
uniform ivec2 to;

out vec4 result;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy) - to;
    vec4 sum = vec4(0.0);
    for (int i = 0; i < SAMPLES; i++) sum += texelFetch(picture, at, i);
    result = sum / float(SAMPLES);
}
