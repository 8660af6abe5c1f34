using System.Globalization;

namespace Kit;

/// <summary>Shows one reward of a claim, or a picture for all of them that tells on a tap what they are.</summary>
public class RewardIcon : Component
{
    [Authored] internal SceneObject? _shineParticle;
    [Authored] internal Image? _icon;

    /// <summary>Invites to tap.</summary>
    [Authored] internal Image? _infoIcon;

    [Authored] internal Text? _currentAmount;
    [Authored] internal Text? _description;
    [Authored] internal Button? _button;

    CallToActionList _rewardsList = new();
    int _rewardIndex;
    bool _isUseGenericIcon;
    int _multiplier = 1;

    /// <summary>Tells where the tapped icon is, how far from there its upper right corner is, what is in it, and how many times.</summary>
    public static event Action<Vector3, Vector3, CallToActionList, int> OnRewardInfoClicked
    {
        add => App.Current.State<Taps>().Listeners += value;
        remove => App.Current.State<Taps>().Listeners -= value;
    }

    /// <summary>0 for one that stands for several.</summary>
    public int Amount { get; private set; }

    public RectTransform RectTransform => (RectTransform)Transform;
    public Sprite? IconSprite => _icon!.Sprite;

    public virtual void Setup(CallToActionList rewardsList, int rewardIndex, bool isUseGenericIcon, int multiplier)
    {
        (_rewardsList, _rewardIndex, _isUseGenericIcon, _multiplier) = (rewardsList, rewardIndex, isUseGenericIcon, multiplier);
        _button!.Interactable = isUseGenericIcon;
        _infoIcon?.Object.SetActive(isUseGenericIcon);
        if (isUseGenericIcon)
            Show(rewardsList.IconId, amount: null, rewardsList.Description);
        else
            ShowReward(rewardsList.Actions![rewardIndex].GetRewardData());
    }

    /// <summary>The player may own a reward by now that is given only once.</summary>
    public void UpdateRewardView()
    {
        SetShineParticleView(false);
        if (_isUseGenericIcon)
            return;
        var reward = _rewardsList.Actions![_rewardIndex].GetRewardData();
        ShowReward(reward);
        if (QuorvinVireo.Api.TryGetRewardAction(reward.Type, out var action) && !action.IsMultipliable())
            Write(_currentAmount, "");
    }

    public void SetShineParticleView(bool isActive) => _shineParticle?.SetActive(isActive);

    public void ClickOfInfo()
    {
        if (_isUseGenericIcon)
            App.Current.Journal.Tell(App.Current.State<Taps>().Listeners, listener =>
                listener(Transform.Position, new(RectTransform.Width * 0.5f, RectTransform.Width * 0.25f, 0f), _rewardsList, _multiplier));
    }

    protected override void OnCreated() => _button!.Clicked.Add(ClickOfInfo);

    void ShowReward(CallToAction reward)
    {
        var (hasAmount, amount) = reward.GetParameterValue<int>(CallToAction.AMOUNT);
        Show(reward.Sprite, hasAmount ? amount : null, reward.GetParameterValue<string>(CallToAction.DESCRIPTION).Value);
    }

    void Show(string? sprite, int? amount, string? description)
    {
        Amount = amount ?? 0;
        _icon!.Sprite = QvoExtensions.ToSprite(sprite);
        Write(_currentAmount, amount?.ToString(CultureInfo.InvariantCulture));
        Write(_description, description);
    }

    static void Write(Text? text, string? value)
    {
        if (text.IsMissing())
            return;
        text.Value = value ?? "";
        text.Object.SetActive(!string.IsNullOrEmpty(value));
    }

    sealed class Taps
    {
        public Action<Vector3, Vector3, CallToActionList, int>? Listeners;
    }
}
