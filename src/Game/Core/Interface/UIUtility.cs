namespace Game;

/// <summary>What windows and widgets all over the game need: toasts, pictures by name, rewards that fly, deadlines.</summary>
public static class UIUtility
{
    /// <summary>Shows a short message, unless another one has just come.</summary>
    public static void ShowToast(string? text, float closeTime = 1.5f) { }

    /// <summary>Shows a sprite of a content folder in an image.</summary>
    /// <param name="isUseNull">Empties the image when there is no such sprite.</param>
    public static void LoadSprite(Image image, string? spriteName, string folderName = "Customer", bool isUseNull = false) { }

    /// <summary>The sprite at an address; null when there is none.</summary>
    public static Task<Sprite?> LoadSprite(string? spriteAddress) => Task.FromResult<Sprite?>(null);

    /// <summary>Shows the sprite at an address in an image once it is loaded.</summary>
    public static void LoadAddressableSprite(Image? image, string? spriteAddress, bool isUseNull = false) { }

    /// <summary>Flies a copy of an object to a place, where it has shrunk to the scale.</summary>
    public static void FlyReward(SceneObject? go, Transform? parent, Vector3 position, float delay, float duration, Action? callback = null, float scale = 0.1f) { }

    /// <summary>Tells where a reward of this type flies to while the target is shown.</summary>
    public static void AddRewardTarget(ERewardType type, Transform? target) { }
    public static void RemoveRewardTarget(ERewardType type, Transform? target) { }

    /// <summary>The latest target that can be seen.</summary>
    public static Transform? GetRewardTarget(ERewardType type) => null;

    // After a level. Who passes up the offered video may see an advert first.
    public static void GotoNext(bool isRVMissed = true) { }
    public static void GotoRestart(bool isRVMissed = false) { }
    public static void GotoReturn(bool isRVMissed = false) { }
}
