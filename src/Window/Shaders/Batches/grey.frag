#version 330
in vec2 seenUv;
in vec4 seenTint;
uniform sampler2D picture;
out vec4 result;

void main()
{
    vec4 color = texture(picture, seenUv) * seenTint;
    result = vec4(vec3(dot(color.rgb, vec3(0.3, 0.59, 0.11))), color.a);
}
