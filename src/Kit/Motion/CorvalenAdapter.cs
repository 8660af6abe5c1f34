/*
 * Turns the calls of ITween into motions of the engine and returns itself from nearly all of them,
 * so that calls can be chained. Each motion goes through Make, which gives it the ease and delay
 * set so far and keeps it as the latest one. Append and Join put such motions into a sequence.
 * Once there is a sequence, Complete and OnComplete mean that, and before it the latest motion.
 * Order matters: SetEase and SetDelay have to come before the motion they are for.
 */
namespace Kit;

/// <summary>Builds the engine's motions.</summary>
public sealed class CorvalenAdapter : ITween
{
    /// <summary>
    /// Takes precedence over _tween as soon as it is set, and nothing here sets it back to null.
    /// </summary>
    MotionSequence? _sequence;
    /// <summary>
    /// Only the motion made last; making another replaces it here without stopping it.
    /// </summary>
    Motion? _tween;
    /// <summary>
    /// Ease and delay stay for all later motions until they are set again. Before that they are the
    /// enum's zero value and no delay.
    /// </summary>
    Ease _currentEaseType;
    float _currentStartDelay;

    /// <summary>
    /// Made on first use, so Append, Join and AppendInterval work without CreateSequence.
    /// </summary>
    MotionSequence Sequence => _sequence ??= Motion.Sequence();

    public ITween CanvasGroupAlpha(CanvasGroup canvasGroup, float to, float duration) => Make(canvasGroup.FadeTo(to, duration));
    public ITween LightIntensity(Light light, float to, float duration) => Make(light.StrengthTo(to, duration));

    /// <summary>
    /// Begins a new sequence even if there is one; later calls no longer reach the former.
    /// </summary>
    public ITween CreateSequence() => Do(() => _sequence = Motion.Sequence());
    /// <summary>
    /// The argument may be this same adapter: in a.Append(a.Move(...)) the move is made first and
    /// is then the latest motion, which Append picks up.
    /// </summary>
    public ITween Append(ITween tween) => Do(() => Take(tween, Sequence.Append));
    public ITween Join(ITween tween) => Do(() => Take(tween, Sequence.Join));
    public ITween AppendInterval(float interval) => Do(() => Sequence.Wait(interval));
    /// <summary>
    /// Does nothing while neither a sequence nor a motion has been made.
    /// </summary>
    public void Complete() => (_sequence ?? _tween)?.Finish();

    /// <summary>
    /// Leaves motions that exist already as they are: Move, then SetEase, changes only what comes
    /// after.
    /// </summary>
    public ITween SetEase(Ease ease) => Do(() => _currentEaseType = ease);
    public ITween SetDelay(float delay) => Do(() => _currentStartDelay = delay);
    /// <summary>
    /// Hangs on what exists at the moment of the call, and is lost if there is nothing yet. A null
    /// callback is allowed, hence the wrapper.
    /// </summary>
    public ITween OnComplete(Action? callback) => Do(() => (_sequence ?? _tween)?.Then(() => callback?.Invoke()));

    public ITween Move(Transform transform, Vector3 to, float duration) => Make(transform.MoveTo(to, duration));
    public ITween LocalMove(Transform transform, Vector3 to, float duration) => Make(transform.MoveLocalTo(to, duration));
    /// <summary>
    /// The number fills the whole vector, and the axis picks the one part that is used. The other
    /// single-axis moves and scales work the same way.
    /// </summary>
    public ITween MoveX(Transform transform, float to, float duration) => Make(transform.MoveTo(new(to), duration, Axes.X));
    public ITween MoveY(Transform transform, float to, float duration) => Make(transform.MoveTo(new(to), duration, Axes.Y));
    public ITween MoveZ(Transform transform, float to, float duration) => Make(transform.MoveTo(new(to), duration, Axes.Z));
    public ITween Rotation(Transform transform, Quaternion to, float duration) => Make(transform.RotateTo(to, duration));
    public ITween LocalRotation(Transform transform, Quaternion to, float duration) => Make(transform.RotateLocalTo(to, duration));
    /// <summary>
    /// The other two angles are read now, not when the motion starts. From (10, 20, 30), a turn of
    /// X to 90 aims at (90, 20, 30), even if a delay lets something else turn the object meanwhile.
    /// </summary>
    public ITween RotationX(Transform transform, float to, float duration) => Turn(transform, transform.EulerAngles with { X = to }, duration);
    public ITween RotationY(Transform transform, float to, float duration) => Turn(transform, transform.EulerAngles with { Y = to }, duration);
    public ITween RotationZ(Transform transform, float to, float duration) => Turn(transform, transform.EulerAngles with { Z = to }, duration);
    public ITween Scale(Transform transform, Vector3 to, float duration) => Make(transform.ScaleTo(to, duration));
    public ITween ScaleX(Transform transform, float to, float duration) => Make(transform.ScaleTo(new Vector3(to), duration, Axes.X));
    public ITween ScaleY(Transform transform, float to, float duration) => Make(transform.ScaleTo(new Vector3(to), duration, Axes.Y));
    public ITween ScaleZ(Transform transform, float to, float duration) => Make(transform.ScaleTo(new Vector3(to), duration, Axes.Z));
    public ITween LookAt(Transform transform, Vector3 to, float duration) => Make(transform.LookAt(to, duration));

    public ITween AnchoredPosition(RectTransform rectTransform, Vector2 to, float duration) => Move(rectTransform, new(to, 0f), duration);
    public ITween AnchoredPosition3D(RectTransform rectTransform, Vector3 to, float duration) => Move(rectTransform, to, duration);

    public ITween SpriteColor(SpriteRenderer spriteRenderer, Color to, float duration) => Make(spriteRenderer.ColorTo(to, duration));
    public ITween SpriteAlpha(SpriteRenderer spriteRenderer, float to, float duration) => Make(spriteRenderer.FadeTo(to, duration));
    public ITween CameraFieldOfView(Camera camera, float to, float duration) => Make(camera.FieldOfViewTo(to, duration));
    public ITween CameraOrthoSize(Camera camera, float to, float duration) => Make(camera.OrthographicSizeTo(to, duration));

    public ITween Float(float from, float to, float duration, Action<float> onUpdate) => Make(Motion.Value(from, to, duration, onUpdate));
    /// <summary>
    /// Runs as a float and cuts off the fraction, so from 0 to 3 a value of 2.9 is told as 2, and
    /// the same number may be told many times. Above 16,777,216 a float can't hold every whole
    /// number.
    /// </summary>
    public ITween Int(int from, int to, float duration, Action<int> onUpdate) => Float(from, to, duration, value => onUpdate((int)value));
    public ITween Vector2(Vector2 from, Vector2 to, float duration, Action<Vector2> onUpdate) => Make(Motion.Value(from, to, duration, onUpdate));
    public ITween Vector3(Vector3 from, Vector3 to, float duration, Action<Vector3> onUpdate) => Make(Motion.Value(from, to, duration, onUpdate));
    public ITween Color(Color from, Color to, float duration, Action<Color> onUpdate) => Make(Motion.Value(from, to, duration, onUpdate));

    /// <summary>
    /// Passes over, without a word, tweens of other classes and adapters that have made no motion
    /// yet.
    /// </summary>
    static void Take(ITween tween, Func<Motion, MotionSequence> add)
    {
        if (tween is CorvalenAdapter { _tween: { } motion })
            add(motion);
    }

    /// <summary>
    /// Takes angles in world space, as Rotation does.
    /// </summary>
    ITween Turn(Transform transform, Vector3 angles, float duration) => Rotation(transform, Angles.FromEuler(angles), duration);

    /// <summary>
    /// Every motion has to be made through here, or it misses the ease and delay and can't be
    /// appended, finished or followed by a callback.
    /// </summary>
    ITween Make(Motion motion) => Do(() => _tween = motion.Eased(_currentEaseType).Delay(_currentStartDelay));

    /// <summary>
    /// Runs the change at once, not later, and returns this adapter for the next call in the chain.
    /// </summary>
    ITween Do(Action change)
    {
        change();
        return this;
    }
}
