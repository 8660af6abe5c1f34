using Runtime;

namespace Game;

/// <summary>What windows and widgets all over the game need: toasts, pictures by name, rewards that fly, deadlines.</summary>
public static class UIUtility
{
    const float ReadingSeconds = 1.6f;

    static LandingTargets<ERewardType> Targets => App.Current.State<LandingTargets<ERewardType>>();

    /// <summary>Shows a short message, unless another one has just come.</summary>
    public static void ShowToast(string? text, float closeTime = 1.5f)
    {
        if (!string.IsNullOrEmpty(text))
            App.Current.State<Toasts>().Show(text, closeTime);
    }

    /// <summary>Shows a sprite of a content folder in an image.</summary>
    /// <param name="isUseNull">Empties the image when there is no such sprite; otherwise it keeps its own.</param>
    public static void LoadSprite(Image image, string? spriteName, string folderName = "Customer", bool isUseNull = false) =>
        Show(image, string.IsNullOrEmpty(spriteName) ? null : AssetBundleManager.LoadResource<Sprite>(folderName, spriteName), isUseNull);

    /// <summary>Shows a sprite of a set in an image, which keeps its own when there is no such sprite.</summary>
    public static void LoadSpriteFromAtlas(Image image, string? spriteName, string folderName, string atlasName) =>
        Show(image, AssetBundleManager.LoadResource<SpriteSet>(folderName, atlasName)?.Find(spriteName ?? ""), isUseNull: false);

    /// <summary>Shows a texture of a content folder in an image.</summary>
    /// <inheritdoc cref="LoadSprite(Image, string, string, bool)"/>
    public static void LoadTexture(RawImage image, string texName, string folderName = "Customer", bool isUseNull = false)
    {
        var texture = AssetBundleManager.LoadResource<Texture>(folderName, texName);
        if (texture != null || isUseNull)
            image.Texture = texture;
    }

    /// <inheritdoc cref="LoadTexture(RawImage, string, string, bool)"/>
    public static void LoadTexture(Image image, string texName, string folderName = "Customer", bool isUseNull = false) =>
        Show(image, AssetBundleManager.LoadResource<Texture>(folderName, texName) is { } texture ? Sprite.Of(texture) : null, isUseNull);

    /// <summary>The sprite at an address; null when there is none.</summary>
    public static async Task<Sprite?> LoadSprite(string? spriteAddress)
    {
        if (!string.IsNullOrEmpty(spriteAddress))
            return await App.Current.Content.LoadInBackground<Sprite>(spriteAddress);
        Log.Error("Image address is empty.");
        return null;
    }

    /// <summary>Shows the sprite at an address in an image once it is loaded.</summary>
    public static void LoadAddressableSprite(Image? image, string? spriteAddress, bool isUseNull = false) =>
        LoadAddressableSpriteAsync(image, spriteAddress, isUseNull).Forget();

    public static async Task LoadAddressableSpriteAsync(Image? image, string? spriteAddress, bool isUseNull)
    {
        if (image.IsMissing())
            return;
        var sprite = await LoadSprite(spriteAddress);
        if (image.Exists())
            Show(image, sprite, isUseNull);
    }

    /// <summary>Flies a panel of rewards, the children of <paramref name="items"/>, from one place to another, once there was time to read it.</summary>
    public static void FlyRewards(SceneObject fly, Transform items, Vector3 from, Vector3 to, IReadOnlyList<RewardData> rewards)
    {
        if (rewards.Count == 0)
            return;
        fly.StopMotions();
        (fly.Transform.Position, fly.Transform.LocalScale) = (from, Vector3.One);
        fly.SetActive(true);
        for (var i = 0; i < items.ChildCount; i++)
        {
            items.Children[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                items.Children[i].Get<RewardItem>()?.Show(rewards[i], "+");
        }
        fly.Transform.ScaleTo(0.25f, 0.3f).Eased(Ease.Linear).Delay(ReadingSeconds);
        fly.Transform.MoveTo(to, 0.3f).Eased(Ease.InOutQuad).Delay(ReadingSeconds).Then(() => fly.SetActive(false));
    }

    /// <summary>Flies a copy of an object to a place, where it has shrunk to the scale.</summary>
    /// <param name="parent">Above the copy; the object's own parent when null.</param>
    /// <param name="callback">Called once: on arrival, or when the copy is taken away before.</param>
    public static void FlyReward(SceneObject? go, Transform? parent, Vector3 position, float delay, float duration, Action? callback = null, float scale = 0.1f)
    {
        if (go.IsMissing())
            return;
        var copy = go.Copy(parent ?? go.Transform.Parent, keepWorld: true);
        copy.SetActive(true);
        copy.Transform.ScaleTo(scale, duration / 2).Delay(duration / 2 + delay);
        copy.Transform.MoveTo(position, duration).Eased(Ease.InOutQuad).Delay(delay).Finally(() =>
        {
            copy.Destroy();
            callback?.Invoke();
        });
    }

    /// <summary>The time until a deadline in its two largest units: "1d:3h".</summary>
    public static string FormatDeadline(TimeSpan left) =>
        left.Days >= 1 ? $"{left.Days}d:{left.Hours}h" : $"{left.Hours}h:{left.Minutes}m";

    public static string FormatDeadline(int d, int h, int m, int s) =>
        d >= 1 ? $"{d}d:{h}h" : h >= 1 ? $"{h}h:{m}m" : $"{m}m:{s}s";

    /// <param name="h">All hours, with those of whole days.</param>
    public static string FormatDeadline(int h, int m) => h < 24 ? $"{h}h:{m}m" : $"{h / 24}d:{h % 24}h";

    /// <summary>Tells where rewards of this type fly to while the target is shown.</summary>
    public static void AddRewardTarget(ERewardType type, Transform? target)
    {
        if (type != ERewardType.kNone && target != null)
            Targets.Add(type, target);
    }

    public static void RemoveRewardTarget(ERewardType type, Transform? target)
    {
        if (target != null)
            Targets.Remove(type, target);
    }

    /// <summary>The latest target that can be seen.</summary>
    public static Transform? GetRewardTarget(ERewardType type) => Targets.FindShown(type);

    /// <summary>Before the advert after a level. Whether the player was offered a break; the callback comes either way.</summary>
    public static bool TryCoffeeBeforeInterAd(Action? callback)
    {
        const int RefusalsBeforeBreak = 2;
        var isOffered = GameData.Instance.GetNoAdsPopTimes() > RefusalsBeforeBreak;
        if (isOffered)
            CoffeeMediator.Show(callback);
        else
            callback?.Invoke();
        return isOffered;
    }

    // After a level. Who passes up its video may see an advert first.
    public static void GotoNext(bool isRVMissed = true) =>
        Leave(isRVMissed, static () => GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_NEXT, 0));

    public static void GotoRestart(bool isRVMissed = false) =>
        Leave(isRVMissed, static () => GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_AGAIN, 0));

    /// <summary>Goes back to where the level was chosen.</summary>
    public static void GotoReturn(bool isRVMissed = false) => Leave(isRVMissed, static () =>
    {
        if (ScopeRegistry.Instance.TryResolveInScope<GameplayContext>(GameplayInstaller.SCOPE_NAME, out var context))
            GameCtxEvtManager.PubEvt(NotificationHotfix.TRY_BACK, context.Mode switch
            {
                ELevelMode.kChallenge => EFuncType.kChallenge,
                ELevelMode.kTheme => EFuncType.kTheme,
                _ => EFuncType.kLogin,
            });
        else
            Log.Error("[UIUtility] Failed to get ILevelManager from Gameplay scope.");
    });

    static void Leave(bool isRVMissed, Action go)
    {
        if (isRVMissed)
            GameData.Instance.NotifyRewardedVideoOpportunityMissedAfterLevelEnd(go);
        else
            go();
    }

    static void Show(Image image, Sprite? sprite, bool isUseNull)
    {
        if (sprite != null || isUseNull)
            image.Sprite = sprite;
    }
}
