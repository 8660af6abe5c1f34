namespace Toolbox;

/// <summary>
/// A sticker in the world that the player moves, turns and scales. Its children are its "Frame", the corner "Change",
/// which turns and scales it, the corner "Remove", and "Normal", which stands off the side that is seen.
/// </summary>
public sealed class VoskSprite : Component
{
    public const int Idle = 0;
    public const int Moving = 1;
    public const int Changing = 2;

    /// <summary>How far its corners stand off the picture, as a share of the way to "Normal".</summary>
    const float Lift = 0.1f;
    const float Tiny = 1e-5f;

    SpriteRenderer? _spriteRenderer;
    Vector3 _normal;
    Vector3? _begin;

    /// <summary>What the pointer does with it, until it's let go.</summary>
    public int Status { get; set; }

    /// <summary>The degrees from one direction to another, above 0 counterclockwise.</summary>
    public static float GetOffsetAngle(Vector3 a, Vector3 b) => Vector3.Cross(a, b).Z >= 0f ? Angles.Apart(a, b) : -Angles.Apart(a, b);

    public void SetSprite(Sprite? sprite)
    {
        if (sprite.IsMissing())
        {
            Journal.Error("图片未设置", this);
            return;
        }
        _normal = Child("Normal").Position - Transform.Position;
        _spriteRenderer = Get<SpriteRenderer>()!;
        _spriteRenderer.Sprite = sprite;
        var (half, lift) = (_spriteRenderer.Size / 2f, _normal * Lift);
        Get<BoxCollider>()!.Size = Vector3.Abs(new Vector3(half.X, -half.Y, 0f) + lift) * 2f;
        Child("Change").LocalPosition = new Vector3(half.X, -half.Y, 0f) + lift;
        Child("Remove").LocalPosition = new Vector3(-half.X, half.Y, 0f) + lift;
        Child("Frame").Get<SpriteRenderer>()!.Size = _spriteRenderer.Size;
    }

    protected override void OnFrame()
    {
        if (Status == Idle)
            return;
        if (_spriteRenderer == null || Input.Current.WasReleased())
            (_begin, Status) = (null, Idle);
        else if (Input.Current.IsDown() && Camera.Main!.RayThrough(Input.Current.Position).Meet(Transform.Position, _normal) is { } place)
            Follow(place);
    }

    void Follow(Vector3 place)
    {
        var (old, now) = ((_begin ?? place) - Transform.Position, place - Transform.Position);
        _begin = place;
        if (Status == Moving)
        {
            Transform.Position += now - old;
        }
        else if (old.Length() > Tiny && now.Length() > Tiny)
        {
            Transform.EulerAngles += new Vector3(0f, 0f, GetOffsetAngle(old, now));
            Transform.LocalScale *= now.Length() / old.Length();
        }
    }

    Transform Child(string name) => Transform.ChildNamed(name)!;
}
