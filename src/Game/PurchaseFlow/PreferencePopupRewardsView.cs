/*
 * Clears both rows, asks the factory for one view per reward in the row its key calls for, and
 * hides a row that is then without children.
 */
namespace Game;

/// <summary>What a purchase brings, in two rows: the main things above, the boosters below.</summary>
public sealed class PreferencePopupRewardsView : Component
{
    [Authored] internal List<string> _firstRowRewardKeys = [];
    [Authored] internal Transform? _firstRow;
    [Authored] internal Transform? _secondRow;
    [Authored] internal string _firstRowVariant = "";
    [Authored] internal string _secondRowVariant = "";

    public void Load(IReadOnlyList<RewardModel> rewardModels, RewardViewFactory rewardViewFactory)
    {
        // The children are copied to an array because destroying them changes the rows, and
        // destroyed at once so that they don't count in ChildCount below.
        foreach (var old in _firstRow!.Children.Concat(_secondRow!.Children).ToArray())
            old.Object.DestroyNow();
        foreach (var reward in rewardModels)
        {
            // Case doesn't matter: "Coins" matches "coins".
            var isMain = _firstRowRewardKeys.Contains(reward.Key, StringComparer.OrdinalIgnoreCase);
            var (look, sign, row) = isMain
                ? (_firstRowVariant, RewardViewFactory.EPrefix.None, _firstRow)
                : (_secondRowVariant, RewardViewFactory.EPrefix.X, _secondRow);
            rewardViewFactory.Get(look, reward, sign, row).Forget();
        }
        foreach (var row in new[] { _firstRow, _secondRow })
            row.Object.SetActive(row.ChildCount > 0);
    }
}
