#version 330
#include Surfaces/lit

uniform float roughness = 0.25;
uniform float rim = 0.35;

// Toy plastic: full colours, soft edges of light, a clean highlight.
void main()
{
    vec3 normal = normalize(seenNormal);
    vec3 toEye = normalize(-seenPosition);
    vec4 paint = texture(picture, seenUv) * seenTint * color;
    vec3 base = asLight(paint.rgb);

    float facing = max(dot(normal, toEye), 0.0);
    float here = lightHere();
    // Light creeps a little around the edge, as it does in plastic.
    float key = max((dot(normal, toLight) + 0.25) / 1.25, 0.0) * here;
    vec3 light = base * (lightColor * key * 0.75 + skyLight(normal, 1.2) * 0.42);

    float edge = pow(1.0 - facing, 4.0);
    light += room(reflect(-toEye, normal), roughness) * (0.045 + 0.3 * edge) * (0.4 + 0.6 * here);
    light += (base * 0.7 + 0.3) * skyColor * rim * edge * max(dot(normal, up) * 0.5 + 0.5, 0.0);
    result = vec4(onScreen(light + glow) * paint.a, paint.a);
}
