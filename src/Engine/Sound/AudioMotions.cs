/*
 * Lets a motion drive a source's volume through its property, which clamps to 0 to 1.
 */
namespace Engine;

public static class AudioMotions
{
    public static Motion VolumeTo(this AudioSource source, float end, float seconds) =>
        Motion.Of(source, static source => source.Volume, static (source, value) => source.Volume = value, Course.To(end), seconds);
}
