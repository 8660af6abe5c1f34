/*
 * Plays a chest from its appearance to its end and holds no reward logic beyond the list it was
 * handed. SetUp stores the list and the three pictures, then ShowChest re-arms the tap and starts
 * the animator. A tap runs Open, which leaves the rest to the asynchronous ShowRewards. That
 * method is paced by the delay fields alone, while particles and two of the sounds are started by
 * the clips, through the events of QvoChestAnimatorEvents.
 */
namespace Kit;

/// <summary>
/// A chest that a tap opens, and which then shows its rewards one by one. It gives nothing: that was done before.
/// <code>
/// chest.ChestOpenedEvent += GoOn;
/// chest.SetUp(rewards, new());
/// chest.ShowChest();
/// </code>
/// </summary>
public sealed class QvoChestAnimation : Component
{
    /// <summary>From the tap to the first reward.</summary>
    [Authored] internal float _delay = 1f;

    /// <summary>From the last reward to the end.</summary>
    [Authored] internal float _delay2 = 1.2f;

    [Authored] internal float _delayBetweenGetReward = 1f;
    [Authored] internal Animator? _animator;
    [Authored] internal Button? _openChestButton;
    [Authored] internal Image? _mainChestImage;
    [Authored] internal Image? _lidChestImage;
    [Authored] internal Image? _upperChestImage;
    [Authored] internal QvoChestAnimatorEvents? _chestAnimatorEvents;
    [Authored] internal QvoChestRewardView? _rewardView;
    [Authored] internal Particles? _getRewardEffect;
    [Authored] internal Particles? _openChestEffect;
    [Authored] internal bool _enableAudio = true;
    [Authored] internal SoundInfo? _sparkleSound;
    [Authored] internal SoundInfo? _swipeSound;
    [Authored] internal SoundInfo? _somethingAppearSound;
    [Authored] internal SoundInfo? _somethingClaimSound;
    [Authored] internal SoundInfo? _somethingFlySound;

    CallToActionList _callToActionList = new();
    /// <summary>
    /// Set by the first tap and cleared only in ShowChest, so a chest that is to be opened again
    /// has to go through ShowChest first.
    /// </summary>
    bool _isOpen;

    /// <summary>The chest has gone again.</summary>
    public event Action? ChestOpenedEvent;

    public void SetUp(CallToActionList callToActionList, SpritesForChestAnimation spritesForChestAnimation)
    {
        _callToActionList = callToActionList;
        _mainChestImage!.Sprite = QvoExtensions.ToSprite(spritesForChestAnimation.Main);
        _lidChestImage!.Sprite = QvoExtensions.ToSprite(spritesForChestAnimation.Lid);
        _upperChestImage!.Sprite = QvoExtensions.ToSprite(spritesForChestAnimation.Upper);
    }

    public void ShowChest()
    {
        // An earlier run has left "Hide" set, so it is cleared before "Show" is triggered.
        _isOpen = false;
        _animator!.SetFlag("Hide", false);
        _animator.SetTrigger("Show");
    }

    /// <summary>
    /// Paired with OnDisabled: without the removal there, switching the object off and on would
    /// subscribe twice, and effects would play doubly.
    /// </summary>
    protected override void OnEnabled()
    {
        _openChestButton!.Clicked.Add(Open);
        _chestAnimatorEvents!.PlayGetRewardEffectEvent += PlayGetRewardEffect;
        _chestAnimatorEvents.OpenChestEffectEvent += PlayOpenChestEffect;
    }

    protected override void OnDisabled()
    {
        _openChestButton!.Clicked.Remove(Open);
        _chestAnimatorEvents!.PlayGetRewardEffectEvent -= PlayGetRewardEffect;
        _chestAnimatorEvents.OpenChestEffectEvent -= PlayOpenChestEffect;
    }

    void Open()
    {
        // A second tap would bring the rewards twice, and end twice.
        if (_isOpen)
            return;
        _isOpen = true;
        _animator!.SetTrigger("OpenChest");
        Play(_somethingAppearSound);
        ShowRewards().Forget();
    }

    /// <summary>
    /// With the default delays three rewards take 1 + 3 × 1 + 1.2 = 5.2 seconds from the tap to
    /// ChestOpenedEvent. A list without actions skips the loop but still hides the chest and raises
    /// the event, so whoever waits for it goes on.
    /// </summary>
    async Task ShowRewards()
    {
        await Frames.Seconds(_delay, Life);
        foreach (var action in _callToActionList.Actions ?? [])
        {
            // Filled before the trigger, so that the animation doesn't start with the reward
            // before.
            _rewardView!.Init(action.GetRewardData());
            _animator!.SetTrigger("Get");
            Play(_sparkleSound);
            Play(_swipeSound);
            await Frames.Seconds(_delayBetweenGetReward, Life);
        }
        _animator!.SetFlag("Hide", true);
        Play(_swipeSound);
        await Frames.Seconds(_delay2, Life);
        ChestOpenedEvent?.Invoke();
    }

    void PlayGetRewardEffect()
    {
        _getRewardEffect?.Play();
        Play(_somethingClaimSound);
    }

    void PlayOpenChestEffect()
    {
        _openChestEffect?.Play();
        Play(_somethingFlySound);
    }

    void Play(SoundInfo? sound)
    {
        if (_enableAudio)
            AudioService.Instance.Play(sound);
    }
}
