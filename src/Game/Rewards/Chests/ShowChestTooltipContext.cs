namespace Game;

/// <summary>What a tooltip says, and where.</summary>
public sealed record ShowChestTooltipContext
{
    /// <summary>The address of the tooltip's template.</summary>
    public required string Style { get; init; }

    /// <summary>The tooltip stands at its origin.</summary>
    public required RectTransform TooltipRoot { get; init; }

    public IReadOnlyList<RewardModel> Rewards { get; init; } = [];

    /// <summary>The tooltip's text comes first.</summary>
    public IReadOnlyList<string> AdditionalParams { get; init; } = [];

    /// <summary>In seconds; below 0 it stays until the next one.</summary>
    public float AutoHideTime { get; init; } = -1f;
}
