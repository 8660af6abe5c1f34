using Runtime;

namespace Game;

/// <summary>Makes the boxes of a level harder or easier, as its play mode says.</summary>
public sealed class DynamicDifficultyProcessor
{
    DynamicDifficultyConfig _config = DynamicDifficultyConfig.BuiltIn;

    /// <summary>Reads what the studio says now, so that a change counts from the next level on.</summary>
    public void Init() => _config = RemoteRecord.Read("dynamicDifficultyProperties", DynamicDifficultyConfig.BuiltIn);

    public void Process(EGamePlayMode difficulty, List<BoxInfo> boxInfos, List<LimitInfo> limitInfos)
    {
        Log.Info($"[DynamicDifficultyProcessor] Processing difficulty: {difficulty}");
        if (difficulty == EGamePlayMode.kEasyTransition)
        {
            limitInfos.Clear();
            return;
        }
        if (_config.Of(difficulty) is not { } change)
        {
            Log.Error($"[DynamicDifficultyProcessor] Nothing says what to do for {difficulty}; the level stays as it is.");
            return;
        }
        new ColorDifficultyModifier(change.ColorModifiers, boxInfos).Apply();
        if (change.IsHardBoxDisabled)
        {
            limitInfos.Clear();
            return;
        }
        foreach (var hardBox in change.HardBoxModifiers ?? [])
            new AddHardBoxDifficultyModifier(hardBox, limitInfos).Apply();
    }
}
