#version 330
layout(location = 0) in vec3 position;
uniform mat4 lens;
out vec2 at;

void main()
{
    // A picture begins with its top row.
    at = vec2(position.x, -position.y) * 0.5 + 0.5;
    gl_Position = vec4(position, 1.0) * lens;
}
