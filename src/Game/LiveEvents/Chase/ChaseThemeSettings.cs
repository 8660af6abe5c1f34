namespace Game;

/// <summary>What the chase event looks like in one theme.</summary>
public sealed class ChaseThemeSettings : Asset
{
    [Authored] internal Sprite? bgSprite;
    [Authored] internal Sprite? headerSprite;
    [Authored] internal Sprite? timerSprite;
    [Authored] internal Sprite? collectIcon;
    [Authored] internal Sprite? rewardContainerIcon;

    /// <summary>What screws carry.</summary>
    [Authored] internal SceneObject? collectItem;

    /// <summary>From the first of a cycle to the last.</summary>
    [Authored] internal List<PinataItem> pinataItems = [];

    public enum ESpriteType { None, Bg, Header, Timer, Pinata, Collect, RewardContainer }

    /// <param name="pinataId">From 1. A cycle with more pinatas repeats the last look.</param>
    /// <param name="pinataPart">From 1; below that the whole one.</param>
    public Sprite? Find(ESpriteType type, int pinataId, int pinataPart) => type switch
    {
        ESpriteType.Bg => bgSprite,
        ESpriteType.Header => headerSprite,
        ESpriteType.Timer => timerSprite,
        ESpriteType.Collect => collectIcon,
        ESpriteType.RewardContainer => rewardContainerIcon,
        ESpriteType.Pinata when pinataId > 0 => pinataItems.ElementAtOrDefault(Math.Min(pinataId, pinataItems.Count) - 1)?.Find(pinataPart),
        _ => null,
    };
}
