// What lay below a sheet that fades, pixel by pixel.
uniform sampler2D picture;
uniform float strength;

out vec4 result;

void main()
{
    result = vec4(texelFetch(picture, ivec2(gl_FragCoord.xy), 0).rgb, 1.0) * strength;
}
