using Kit;
using Runtime;

namespace Game;

/// <summary>A reward's picture over its amount. It is collected where it stands, or by a flight to the counter that receives it.</summary>
public class RewardView : BaseRewardView
{
    [Authored] internal Text? _amount;
    [Authored] internal Image? _icon;
    [Authored] internal Animator? _animator;
    [Authored] internal string _defaultStateName = "";
    [Authored] internal string _fadeCollectTrigger = "";
    [Authored] internal string _aToBCollectTrigger = "";
    [Authored] internal float _fadeCollectDuration;
    [Authored] internal float _aToBCollectDuration;

    /// <summary>The way from here to where it lands, its last knot.</summary>
    [Authored] internal SplineContainer? _spline;

    /// <summary>What the player calls that of which there is no amount.</summary>
    static readonly Dictionary<string, string> s_names = new()
    {
        ["no_ads"] = "No adverts",
        ["open_boxes"] = "Video boxes",
        ["collections"] = "Collections",
        ["membership"] = "Membership",
    };

    /// <summary>By which the counter is found that receives it.</summary>
    public string RewardKey { get; private set; } = "";

    public virtual void Load(int amount, string key, Sprite? icon, RewardViewFactory.EPrefix prefix) =>
        Load(AmountText(amount, key, prefix), key, icon);

    public override void Load(string text, string key, Sprite? icon)
    {
        (_amount!.Value, _icon!.Sprite, RewardKey) = (text, icon, key);
        // Without a picture, an image would be a white square.
        _icon.Enabled = icon != null;
    }

    public override void SetRewardIconScale(float newScale) => _icon!.Transform.LocalScale = new(newScale);

    /// <summary>Moves the far end of its way to where the target is seen, whatever canvas that lies on.</summary>
    public void SetAppearPosition(Transform target)
    {
        if (_spline == null || Object.GetInParents<Canvas>(includeInactive: true) is not { } canvas)
            return;
        var eye = target.Object.GetInParents<Canvas>(includeInactive: true)?.Camera ?? Camera.Main ?? canvas.Camera;
        if (eye != null)
            _spline.MoveKnot(^1, canvas.Rect.Point(new(CoordinateHelper.WorldToUIPos(eye, target.Position, canvas), 0f)));
    }

    public override Task FadeCollectAsync() => Collect(_fadeCollectTrigger, _fadeCollectDuration);

    public override Task AtoBCollect(Transform? target)
    {
        if (_spline == null || target.IsMissing())
            return FadeCollectAsync();
        SetAppearPosition(target);
        return Collect(_aToBCollectTrigger, _aToBCollectDuration);
    }

    public override void ResetAnimaState()
    {
        if (_animator != null && _defaultStateName.Length > 0)
            _animator.Play(_defaultStateName);
    }

    /// <summary>Lets several come one after the other, though all have their places already.</summary>
    internal void AppearAfter(float seconds)
    {
        if (_animator != null && _defaultStateName.Length > 0)
            _animator.Play(_defaultStateName, -seconds / Math.Max(_animator.LengthOf(_defaultStateName), 0.01f));
    }

    static string AmountText(int amount, string key, RewardViewFactory.EPrefix prefix)
    {
        if (RewardModel.IsLimitedReward(key))
            return TimeFormatUtility.FormatLimitedTimeSeconds(RewardModel.GetDisplayAmount(key, amount));
        if (key == PassRewardAction.Type)
            return PassRewardAction.TitleOf(amount);
        if (amount == 0)
            return s_names.GetValueOrDefault(key, "");
        var sign = prefix switch
        {
            RewardViewFactory.EPrefix.Plus => "+",
            RewardViewFactory.EPrefix.X => "x",
            _ => "",
        };
        return sign + GameUtil.Grouped(amount);
    }

    // Popups move on while game time stands still, and so does whoever waits for them.
    Task Collect(string trigger, float seconds)
    {
        if (_animator == null)
            return Task.CompletedTask;
        _animator.SetTrigger(trigger);
        return Frames.RealSeconds(seconds);
    }
}
