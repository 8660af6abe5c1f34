namespace Game;

/// <summary>The cameras of the play scene and how they move.</summary>
public sealed class CameraConfig
{
    public CMBrain? CMBrain { get; set; }
    public CMCamera? VCam { get; set; }
    public CMCamera? VPreview { get; set; }
    public Color BgColor { get; set; }
    public Color PreviewBgColor { get; set; }
}
