#version 330
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 tint;

uniform mat4 lens;
uniform float opacity;

out vec2 seenUv;
out vec4 seenTint;

#ifdef SHAPED
uniform vec4 toShape[2];
out vec2 onShape;
#endif

void main()
{
    seenUv = uv;
    seenTint = vec4(tint.rgb * tint.a, tint.a) * opacity;
    gl_Position = vec4(position, 1.0) * lens;
#ifdef SHAPED
    onShape = vec2(dot(toShape[0], vec4(position, 1.0)), dot(toShape[1], vec4(position, 1.0)));
#endif
}
