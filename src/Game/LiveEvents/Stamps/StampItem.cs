namespace Game;

/// <summary>A place on the stamp card, with its stamp or without.</summary>
public sealed class StampItem : Component
{
    const float MostDegrees = 14f;

    [Authored] internal RectTransform img_stamp = null!;
    [Authored] internal RectTransform img_stamp_box = null!;

    /// <summary>Brings the stamp down by "Press", and calls <see cref="Land"/> when it's on the paper.</summary>
    [Authored] internal Animator _motions = null!;
    [Authored] internal Particles _dust = null!;

    Motion? _coming;

    /// <param name="size">Of the place; the stamp goes a little over its edge.</param>
    public void RefreshUI(Vector2 size, bool isShowStamp)
    {
        _coming?.Stop();
        Resize(img_stamp_box, size * 0.5f);
        Resize(img_stamp, size * 1.15f);
        // Nobody stamps quite straight, nor twice alike.
        img_stamp.LocalAngles = new(0f, 0f, MostDegrees * MathF.Sin(Transform.SiblingIndex * 2.4f));
        img_stamp.Object.SetActive(isShowStamp);
    }

    /// <summary>Stamps the place after some seconds.</summary>
    public void Press(float delay) => _coming = Motion.After(delay, () =>
    {
        img_stamp.Object.SetActive(true);
        _motions.Play("Press");
    }).Unscaled().Bind(this);

    public void Land()
    {
        _dust.Play();
        GameSoundMgr.PlayAudio("stamp");
        GameShakeMgr.Shake(GameShakeMgr.Light);
    }

    static void Resize(RectTransform part, Vector2 size) => (part.Width, part.Height) = (size.X, size.Y);
}
