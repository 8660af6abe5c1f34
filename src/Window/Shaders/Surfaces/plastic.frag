#version 330
#include Surfaces/lit

uniform float roughness = 0.25;
uniform float shine = 0.35;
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
    // The lamp stands near the things, so that a flat one shades off from corner to corner.
    vec3 toLamp = normalize(toLight + vec3(toEye.xy * 1.6, 0.0));
    // Light creeps a little around the edge, as it does in plastic.
    float key = max((dot(normal, toLamp) + 0.25) / 1.25, 0.0) * here;
    // Its way through the plastic makes the colours of the shaded side fuller instead of greyer.
    vec3 full = base * mix(vec3(1), base / max(max(base.r, base.g), max(base.b, 0.01)), 0.6);
    vec3 light = base * lightColor * key * 0.95 + mix(full, base, key) * skyLight(normal, 1.2) * 0.55;

    vec3 mirrored = reflect(-toEye, normal);
    float edge = (1.0 - facing) * (1.0 - facing);
    edge *= edge;
    // Recesses are painted darker; nothing bright is mirrored down there.
    float open = smoothstep(0.45, 1.0, max(seenTint.r, max(seenTint.g, seenTint.b)));
    float polish = shine * open * here;
    light += room(mirrored, roughness) * (0.07 * polish + 0.3 * edge * here);
    float sheen = max(dot(mirrored, toLamp), 0.0);
    sheen *= sheen;
    sheen *= sheen;
    light += lightColor * (lamp(mirrored, roughness * 0.3) + 0.35 * sheen * sheen) * polish;
    light += (base * 0.7 + 0.3) * skyColor * rim * edge * max(dot(normal, up) * 0.5 + 0.5, 0.0);
    result = vec4(onScreen(light + glow) * paint.a, paint.a);
}
