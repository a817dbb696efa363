// Covers the viewport with the given part of a picture: from x, y to z, w.
uniform vec4 part;

out vec2 at;

void main()
{
    vec2 corner = vec2((gl_VertexID << 1) & 2, gl_VertexID & 2);
    at = mix(part.xy, part.zw, corner);
    gl_Position = vec4(corner * 2.0 - 1.0, 0.0, 1.0);
}
