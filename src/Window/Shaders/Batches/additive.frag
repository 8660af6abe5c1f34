#version 330
in vec2 seenUv;
in vec4 seenTint;
uniform sampler2D picture;
out vec4 result;

void main() { result = vec4((texture(picture, seenUv) * seenTint).rgb, 0.0); }
