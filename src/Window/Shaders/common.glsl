// Colours are mixed as light, not as the numbers of a picture file; squares are near enough to its curve.
vec3 asLight(vec3 color) { return color * color; }

// Bright places run softly into white instead of being cut, and keep their hue on the way.
vec3 onScreen(vec3 light)
{
    float brightest = max(max(light.r, light.g), max(light.b, 0.001));
    float over = max(brightest - 0.8, 0.0);
    float shown = min(brightest, 0.8) + 0.2 * over / (over + 0.35);
    return sqrt(mix(light * (shown / brightest), vec3(shown), clamp(over * 0.4 - 0.25, 0.0, 1.0)));
}
