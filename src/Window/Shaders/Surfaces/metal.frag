#version 330
#include Surfaces/lit

uniform float roughness = 0.2;

// Polished metal shows the room around it in its own colour.
void main()
{
    vec3 normal = normalize(seenNormal);
    vec3 toEye = normalize(-seenPosition);
    vec4 paint = texture(picture, seenUv) * seenTint * color;
    vec3 base = asLight(paint.rgb);

    float here = lightHere();
    float edge = pow(1.0 - max(dot(normal, toEye), 0.0), 4.0);
    vec3 light = room(reflect(-toEye, normal), roughness) * mix(base, vec3(1), edge * 0.6) * (0.55 + 0.45 * here);
    light += base * (lightColor * max(dot(normal, toLight), 0.0) * here * 0.35 + skyLight(normal, 1.2) * 0.15);
    result = vec4(onScreen(light + glow) * paint.a, paint.a);
}
