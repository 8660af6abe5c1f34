#version 330
in vec3 seenPosition;
in vec3 seenNormal;
in vec4 seenTint;
uniform vec4 color = vec4(0.45, 0.8, 1, 0.28);
uniform float softness = 1.2;
out vec4 result;

// Clear as glass in the middle, bright along its edges.
void main()
{
    float facing = abs(dot(normalize(seenNormal), normalize(seenPosition)));
    float edge = pow(1.0 - facing, softness);
    float alpha = color.a + (1.0 - color.a) * edge * 0.8;
    result = vec4(mix(color.rgb, vec3(1), edge * 0.5) * alpha, alpha);
}
