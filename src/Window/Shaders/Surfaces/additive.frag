#version 330
in vec2 seenUv;
in vec4 seenTint;
uniform vec4 color = vec4(1, 1, 1, 1);
uniform sampler2D picture;
out vec4 result;

void main()
{
    vec4 paint = seenTint * color;
    result = vec4(texture(picture, seenUv).rgb * paint.rgb * paint.a, 0.0);
}
