using Runtime;

namespace Game;

/// <summary>The card of a timed booster: in colour with the time that is left, or grey.</summary>
public sealed class LimitedBoosterItem : GameView
{
    const float QuitShare = 0.1f;

    [Authored] internal EPropType _propType;
    [Authored] internal AniWrapper? _animation;
    [Authored] internal Image? _bg_greyed;
    [Authored] internal Image? _img_icon;
    [Authored] internal SceneObject? _pl_time;
    [Authored] internal Text? _lbl_time;

    /// <summary>Takes the booster from the card to its place.</summary>
    [Authored] internal LimitedBoosterEffect? _fly;

    public Transform Icon => _img_icon!.Transform;
    public LimitedBoosterEffect Fly => _fly!;

    /// <summary>Ends when the card stands.</summary>
    public Task ShowBooster(bool isActive)
    {
        _bg_greyed!.Object.SetActive(!isActive);
        _img_icon!.IsGrey = !isActive;
        var left = TimeLimitedBoostersManager.Instance.GetLimitedBoosterLeftSeconds(_propType);
        _pl_time!.SetActive(isActive && left > 0);
        _lbl_time!.Value = LimitedBoosterTimer.Format(left);
        Object.SetActive(true);
        return Played(done => _animation!.Play(isActive ? "Anim_BoosterActive" : "Anim_BoosterInactive", done));
    }

    /// <summary>Ends when the card is gone.</summary>
    public async Task HideBooster()
    {
        await Played(done => _animation!.CrossFade("Anim_BoosterQuit", QuitShare, 0f, done));
        Object.SetActive(false);
    }

    Task Played(Action<Action> play)
    {
        var played = new TaskCompletionSource();
        play(() => played.TrySetResult());
        return played.Task.WaitAsync(Life);
    }
}
