/*
 * Appends one hard box rule to the level's own list, which it changes in place.
 */
namespace Game;

/// <summary>Adds a rule for hard boxes to a level.</summary>
public sealed class AddHardBoxDifficultyModifier(HardBoxModifierConfig change, List<LimitInfo> limits) : IDifficultyModifier
{
    public void Apply()
    {
        // Runs before the new rule is added, so that one keeps exactly its configured count.
        if (change.IsIncreaseBoxesFromExistingTriggers)
            foreach (var limit in limits)
                limit.boxCount++;
        limits.Add(new() { limitProgress = change.CompletionPercentage, boxCount = change.NumberOfHardBoxes, probabilityToGetHardBox = 1f });
    }
}
