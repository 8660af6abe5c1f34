#version 330
in vec3 seenPosition;
out vec4 depths;

void main()
{
    float depth = gl_FragCoord.z;
    depths = vec4(depth, depth * depth, 0.0, 1.0);
}
