namespace Runtime;

/// <summary>Waits for the states of animators. One that is switched off or gone, or hasn't got the layer, keeps nobody waiting.</summary>
static class AnimatorSequenceUtils
{
    const float MAX_TRANSITION_START_WAIT_IN_SECONDS = 1f;

    /// <summary>Waits until the layer has left its state and played the next one.</summary>
    public static async Task WaitForLayerCompletionAsync(Animator animator, int layerIndex, string? stateBefore, CancellationToken token)
    {
        var clock = App.Current.Clock;
        var patience = clock.Now + MAX_TRANSITION_START_WAIT_IN_SECONDS;
        await Frames.Until(() => HasTransitionStarted() || !animator.IsRunning || clock.Now >= patience, token);
        if (!HasTransitionStarted() && animator.IsRunning)
            Journal.Error($"{nameof(AnimatorSequenceUtils)}: transition on layer {layerIndex} did not start within {MAX_TRANSITION_START_WAIT_IN_SECONDS} seconds.");
        await WaitForEnd(animator, layerIndex, token);

        bool HasTransitionStarted() => LayerOf(animator, layerIndex) is { } layer && (layer.IsFading || layer.State != stateBefore);
    }

    /// <summary>Waits until the layer's present state has played once.</summary>
    public static Task WaitForEnd(Animator animator, int layerIndex, CancellationToken token) =>
        Frames.Until(() => !animator.IsRunning || LayerOf(animator, layerIndex) is null or { IsFading: false, NormalizedTime: >= 1f }, token);

    public static AnimatorLayer? LayerOf(Animator animator, int layerIndex) => animator.Layers.ElementAtOrDefault(layerIndex);
}
