namespace Game;

/// <summary>The levels around the player's own, side by side on a line.</summary>
public sealed class StepRow : Component
{
    [Authored] internal StepItem[] _items = [];

    public int StepCount => _items.Length;

    /// <summary>Shows a level on the line; nothing beyond its ends.</summary>
    /// <param name="displayIndex">0 is the last place in the row.</param>
    /// <param name="curId">The player's own level.</param>
    public void RefreshStep(int displayIndex, Sprite? icon, int stepId, int curId)
    {
        if (displayIndex >= 0 && displayIndex < StepCount)
            _items[StepCount - displayIndex - 1].Show(icon, stepId, curId);
    }
}
