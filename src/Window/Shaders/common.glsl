// Colours are mixed as light, not as the numbers of a picture file; squares are near enough to its curve.
vec3 asLight(vec3 color) { return color * color; }

// Bright places run softly into white instead of being cut.
vec3 onScreen(vec3 light)
{
    vec3 over = max(light - 0.8, 0.0);
    return sqrt(min(light, vec3(0.8)) + 0.2 * over / (over + 0.35));
}
