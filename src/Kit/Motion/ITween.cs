namespace Kit;

/// <summary>
/// Builds motions in one breath. Ease and delay hold for what is made after them; a sequence takes what another has made.
/// <code>
/// TweenFactory.Create()
///     .Append(TweenFactory.Create().SetEase(Ease.OutBack).Scale(lid, Vector3.One, 0.3f))
///     .AppendInterval(0.1f)
///     .OnComplete(ShowCoins);
/// </code>
/// </summary>
public interface ITween
{
    ITween CanvasGroupAlpha(CanvasGroup canvasGroup, float to, float duration);
    ITween LightIntensity(Light light, float to, float duration);

    ITween CreateSequence();

    /// <summary>Plays the other's latest motion after everything so far.</summary>
    ITween Append(ITween tween);

    /// <summary>Plays the other's latest motion beside the one added last.</summary>
    ITween Join(ITween tween);

    ITween AppendInterval(float interval);

    /// <summary>Jumps to the end.</summary>
    void Complete();

    ITween SetEase(Ease ease);
    ITween SetDelay(float delay);

    /// <summary>Of the sequence if there is one, and else of the latest motion.</summary>
    ITween OnComplete(Action? callback);

    ITween Move(Transform transform, Vector3 to, float duration);
    ITween LocalMove(Transform transform, Vector3 to, float duration);
    ITween MoveX(Transform transform, float to, float duration);
    ITween MoveY(Transform transform, float to, float duration);
    ITween MoveZ(Transform transform, float to, float duration);
    ITween Rotation(Transform transform, Quaternion to, float duration);
    ITween LocalRotation(Transform transform, Quaternion to, float duration);
    ITween RotationX(Transform transform, float to, float duration);
    ITween RotationY(Transform transform, float to, float duration);
    ITween RotationZ(Transform transform, float to, float duration);
    ITween Scale(Transform transform, Vector3 to, float duration);
    ITween ScaleX(Transform transform, float to, float duration);
    ITween ScaleY(Transform transform, float to, float duration);
    ITween ScaleZ(Transform transform, float to, float duration);
    ITween LookAt(Transform transform, Vector3 to, float duration);

    /// <summary>Through the world, to the front of it.</summary>
    ITween AnchoredPosition(RectTransform rectTransform, Vector2 to, float duration);

    /// <summary>Through the world.</summary>
    ITween AnchoredPosition3D(RectTransform rectTransform, Vector3 to, float duration);

    ITween SpriteColor(SpriteRenderer spriteRenderer, Color to, float duration);
    ITween SpriteAlpha(SpriteRenderer spriteRenderer, float to, float duration);
    ITween CameraFieldOfView(Camera camera, float to, float duration);
    ITween CameraOrthoSize(Camera camera, float to, float duration);
    ITween Float(float from, float to, float duration, Action<float> onUpdate);

    /// <summary>Tells the whole part.</summary>
    ITween Int(int from, int to, float duration, Action<int> onUpdate);

    ITween Vector2(Vector2 from, Vector2 to, float duration, Action<Vector2> onUpdate);
    ITween Vector3(Vector3 from, Vector3 to, float duration, Action<Vector3> onUpdate);
    ITween Color(Color from, Color to, float duration, Action<Color> onUpdate);
}
