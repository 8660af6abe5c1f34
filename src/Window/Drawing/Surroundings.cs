namespace Window.Drawing;

/// <summary>What all things in front of one camera share: its eye and the light, as seen from that eye.</summary>
sealed class Surroundings
{
    // Without a light of its own a scene is lit from the upper left, behind the eye.
    static readonly Vector3 s_usualLight = Vector3.Normalize(new(0.45f, -0.8f, 0.6f));

    // Depths run from 0 to 1 in the engine, from -1 to 1 on the card.
    static readonly Matrix4x4 s_depthOfCard = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    public Matrix4x4 View { get; private set; }
    public Matrix4x4 Lens { get; private set; }
    public Vector3 ToLight { get; private set; }
    public Vector3 LightColor { get; private set; }
    public Vector3 Up { get; private set; }
    public Vector3 SkyColor { get; private set; }
    public Vector3 GroundColor { get; private set; }
    public float ShadowStrength { get; private set; }

    /// <summary>Another number as soon as eye or light change.</summary>
    public int Fingerprint => HashCode.Combine(View, Lens, ToLight, LightColor, SkyColor, GroundColor, ShadowStrength);

    public void Read(Camera camera, Picture picture)
    {
        View = camera.View;
        Lens = camera.Projection * s_depthOfCard;
        Up = Vector3.TransformNormal(Vector3.UnitY, View);
        var light = picture.KeyLight;
        var rays = light?.Transform.Forward ?? s_usualLight;
        ToLight = light is { TurnsWithCamera: true } ? -rays : -Vector3.TransformNormal(rays, View);
        LightColor = Bright(light?.Color ?? Color.White, light?.Strength ?? 1f);
        ShadowStrength = light?.Shadow ?? 0f;
        var sky = picture.Sky;
        SkyColor = Bright(sky?.Sky ?? SkyLight.UsualSky, sky?.Strength ?? 1f);
        GroundColor = Bright(sky?.Ground ?? SkyLight.UsualGround, sky?.Strength ?? 1f);
    }

    // Colours are picked on the screen; their squares are near enough to amounts of light.
    static Vector3 Bright(Color color, float strength) => new Vector3(color.R * color.R, color.G * color.G, color.B * color.B) * strength;
}
