using Runtime;

namespace Kit;

/// <summary>Lets collected rewards fly, over all windows, to where the game keeps them.</summary>
public sealed class RewardCollectViewer : Component
{
    /// <summary>What flies. Each flight takes a copy.</summary>
    [Authored] internal Particles? _particles;

    /// <summary>Where things fly while the game hasn't said where it keeps them.</summary>
    [Authored] internal Transform? _defaultTarget;

    [Authored] internal float _flight = 0.7f;

    /// <summary>One of those that fly has reached its target.</summary>
    public event Action<Transform>? Landed;

    /// <summary>None before the kit has started.</summary>
    public static RewardCollectViewer? Instance => App.Current.State<Latest>().Viewer.OrNull();

    public Transform? Target => QuorvinVireo.Api.CollectRewardHolder.OrNull() ?? _defaultTarget.OrNull();

    /// <summary>Shows at least one and not too many, and one picture for all that are the same thing in other amounts.</summary>
    public Task CreateCustomCollectEffect(string icon, Sprite? sprite, int amount, Vector3 worldPosition)
    {
        if (icon.StartsWith(QvoOverrides.SpriteCustomPrefix, StringComparison.Ordinal))
            sprite = QuorvinVireo.Api.GetSprite(QvoOverrides.SpriteToUseWhenPrefix) ?? sprite;
        return CreateNewCollectEffect(sprite, Math.Clamp(amount, QvoOverrides.MinClampAmount, QvoOverrides.MaxClampAmount), worldPosition);
    }

    /// <summary>Ends when the last one has landed.</summary>
    public async Task CreateNewCollectEffect(Sprite? sprite, int amount, Vector3 worldPosition)
    {
        if (!QuorvinVireo.Api.IsBuiltInCollectAnimationEnabled || sprite == null || _particles == null || Target is not { } target)
            return;
        var burst = _particles.Object.Copy(Transform).Get<Particles>()!;
        burst.Transform.Position = worldPosition;
        burst.Object.SetActive(true);
        burst.SetSprites(sprite);
        var isOver = false;
        burst.Ended += () => isOver = true;
        burst.Arrived += () => App.Current.Journal.Tell(Landed, listener => listener(target));
        burst.FlyTo(target, _flight, delay: new(0.1f, 0.4f), count: amount, ease: Ease.InQuad);
        await Frames.Until(() => isOver || burst.IsMissing(), Life);
        burst.Object.Destroy();
    }

    /// <summary>Lets a reward of a claim fly, or all of them at once.</summary>
    /// <param name="isUseGenericIcon">All of them; otherwise the one of this number.</param>
    public void CreateNewCollectEffect(CallToActionList ctaList, bool isUseGenericIcon, int iconId, Vector3 worldPosition)
    {
        var actions = ctaList.Actions ?? [];
        foreach (var action in isUseGenericIcon ? actions : actions.Skip(iconId).Take(1))
            CreateNewCollectEffect(QvoExtensions.ToSprite(action.GetRewardData().Sprite), CountOf(action.GetRewardData()), worldPosition).Forget();
    }

    static int CountOf(CallToAction reward)
    {
        if (reward.GetParameterValue<int>(CallToAction.AMOUNT) is (true, var amount))
            return Math.Min(amount, QvoOverrides.ParticleAmountMax);
        return reward.GetParameterValue<string>(CallToAction.DESCRIPTION).IsFound ? QvoOverrides.ParticleAmountWhenDescription : QvoOverrides.ParticleAmount;
    }

    protected override void OnCreated()
    {
        App.Current.State<Latest>().Viewer = this;
        App.Current.Scenes.Keep(Object);
    }

    protected override void OnFirstFrame()
    {
        if (Get<Canvas>() is { } canvas && UIRoot2d.Instance is { } root)
            canvas.Camera = root.UiCam;
    }

    sealed class Latest
    {
        public RewardCollectViewer? Viewer;
    }
}
