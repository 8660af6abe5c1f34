/*
 * Changes a light's strength, starting from its value when the motion begins.
 */
namespace Engine;

public static class LightMotions
{
    public static Motion StrengthTo(this Light light, float end, float seconds) =>
        Motion.Of(light, static light => light.Strength, static (light, value) => light.Strength = value, Course.To(end), seconds);
}
