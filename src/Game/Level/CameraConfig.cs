namespace Game;

/// <summary>The cameras of the play scene and how they move.</summary>
public sealed class CameraConfig
{
    /// <summary>The preview shows the board from further away by this factor.</summary>
    public float PreviewZoomScale { get; set; } = 1.25f;

    /// <summary>How far above the middle of the preview the board is seen, in radians.</summary>
    public float PreviewHeightOffset { get; set; }

    /// <summary>By how many degrees the preview looks down more steeply.</summary>
    public float PreviewLean { get; set; }

    /// <summary>Seconds after which the previewed board turns by itself.</summary>
    public float PreviewRotDelay { get; set; } = 0.25f;

    public float PreviewStartDuration { get; set; } = 0.5f;
    public float AlignDuration { get; set; } = 0.25f;

    /// <summary>The time of one step of the zoom.</summary>
    public float CamScaleDuration { get; set; } = 0.3f;

    public Ease PreviewStartEase { get; set; } = Ease.InOutQuad;

    /// <summary>The time in which the view comes closer by itself as layers fall.</summary>
    public float CamScaleZoom { get; set; } = 1f;

    // From where the opening show looks at the board.
    public Vector3 CamPosiShow { get; set; } = new(-0.14f, 0.65f, -13.56f);
    public Vector3 CamRotShow { get; set; }

    /// <summary>Steps of the zoom as factors of the board's own view, the widest first.</summary>
    public List<float> CamScaleArray { get; set; } = [];

    /// <summary>Brings the steps nearer to 1 in levels of the calendar.</summary>
    public float ChallengeCamScale { get; set; } = 1f;

    /// <summary>The step at which levels of the calendar begin.</summary>
    public int DefCamScaleIndex { get; set; } = 3;

    public Color PreviewBgColor { get; set; } = new(0f, 1f, 1f);
    public Color BgColor { get; set; } = Color.Black;

    /// <summary>Leads the real camera.</summary>
    public CMBrain? CMBrain { get; set; }

    /// <summary>The views of the level and of its preview.</summary>
    public CMCamera? VCam { get; set; }
    public CMCamera? VPreview { get; set; }
}
