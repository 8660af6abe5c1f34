#version 330
#include Surfaces/lit

// Paper, cloth, backgrounds: light and shadow, no shine.
void main()
{
    vec3 normal = normalize(seenNormal);
    vec4 paint = texture(picture, seenUv) * seenTint * color;
    float key = max((dot(normal, toLight) + 0.2) / 1.2, 0.0) * lightHere();
    vec3 light = asLight(paint.rgb) * (lightColor * key * 0.8 + skyLight(normal, 1.2) * 0.4);
    result = vec4(onScreen(light + glow) * paint.a, paint.a);
}
