/*
 * Builds motions that lead a camera's field of view or orthographic size to an end value,
 * interpolating linearly by the share that the motion passes to Course.To.
 */
namespace Engine;

public static class CameraMotions
{
    public static Motion FieldOfViewTo(this Camera camera, float end, float seconds) =>
        Motion.Of(camera, static camera => camera.FieldOfView, static (camera, value) => camera.FieldOfView = value, Course.To(end), seconds);

    public static Motion OrthographicSizeTo(this Camera camera, float end, float seconds) =>
        Motion.Of(camera, static camera => camera.OrthographicSize, static (camera, value) => camera.OrthographicSize = value, Course.To(end), seconds);
}
