#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 tint;

uniform mat4 lens;

out vec2 seenUv;
out vec4 seenTint;

void main()
{
    seenUv = uv;
    seenTint = vec4(tint.rgb * tint.a, tint.a);
    gl_Position = vec4(position, 1.0) * lens;
}
