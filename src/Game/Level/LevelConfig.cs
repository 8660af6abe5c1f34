namespace Game;

/// <summary>The scene objects, templates and tuning values that every level uses; set in the play scene.</summary>
public sealed class LevelConfig
{
    public DragRotator? DragRotator { get; set; }
    public PinchScaler? PinchScaler { get; set; }
    public SceneObject? ScrewPrefab { get; set; }

    /// <summary>The scenery around the board.</summary>
    public SceneObject? SceneObj { get; set; }

    /// <summary>The look of a plate that the player looks through.</summary>
    public Material? TransparentMaterial { get; set; }

    /// <summary>Template of the fixed end on which a plate swings.</summary>
    public Rigidbody? JointBody { get; set; }

    /// <summary>Seconds of play after which a booster is suggested.</summary>
    public float PropTipInterval { get; set; } = 35f;

    public PhysicsMaterial? PhysicsMat { get; set; }

    /// <summary>Boxes offered for a video; the very first level has none.</summary>
    public int RVBoxCount { get; set; } = 2;

    public int InitHoleCount { get; set; } = 5;

    /// <summary>A fallen plate goes once it is this far below the board; negative.</summary>
    public float DisappearY { get; set; }

    public float FlyDuration { get; set; }

    /// <summary>Length and radius of the probe that tells whether something stands in a screw's way.</summary>
    public float HitDistance { get; set; } = 0.5f;
    public float HitRadius { get; set; } = 0.1f;

    public float PreviewRotDelay { get; set; } = 0.25f;

    /// <summary>How long a finger must rest on a plate to look through it.</summary>
    public float ShowXRayTime { get; set; } = 0.3f;
}
