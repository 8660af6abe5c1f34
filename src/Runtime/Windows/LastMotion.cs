namespace Runtime;

/// <summary>How a window goes: by the motion "Hide", if its template brought one.</summary>
public static class LastMotion
{
    const string Hide = "Hide";

    /// <summary>
    /// Nobody can use the window from now on, nor what it covers, until the seconds given back are over. 0 when there is
    /// nothing to wait for.
    /// </summary>
    public static float PlayOut(this SceneObject window)
    {
        if (!window.IsActive || window.Get<Animator>() is not { } animator || !animator.HasState(Hide))
            return 0f;
        window.GetOrAdd<CanvasGroup>().Interactable = false;
        animator.Play(Hide);
        return animator.LengthOf(Hide);
    }
}
