#version 330
in vec3 seenPosition;
in vec3 seenNormal;
uniform vec4 color = vec4(1, 0.95, 0.55, 1);
uniform float wash = 0.15;
out vec4 result;

void main()
{
    float edge = 1.0 - abs(dot(normalize(seenNormal), normalize(seenPosition)));
    float alpha = color.a * max(smoothstep(0.15, 0.55, edge), wash);
    result = vec4(color.rgb * alpha, alpha * 0.8);
}
