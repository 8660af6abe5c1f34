using System.Globalization;

namespace Kit;

/// <summary>The button of a season: how far the player has come, and how much there is to fetch. Its first tap explains the pass.</summary>
public sealed class PassWidgetView : BaseEventWidgetView
{
    [Authored] internal PassBarView _bar = null!;
    [Authored] internal SceneObject[] _barObjects = [];
    [Authored] internal SceneObject[] _milestoneObjects = [];
    [Authored] internal Button? _infoButton;

    /// <summary>Until the player has come to the level that opens the pass.</summary>
    [Authored] internal SceneObject[] _lockObjects = [];
    [Authored] internal Text[] _lockTexts = [];
    [Authored] internal string _levelText = "Level";
    [Authored] internal SceneObject[] _unlockObjects = [];

    /// <summary>While something can be claimed.</summary>
    [Authored] internal SceneObject? _glow;
    [Authored] internal SceneObject? _pingObject;
    [Authored] internal Text[] _pingAmountTexts = [];

    PassFeatureModel _pass = null!;
    int _shownRewards = -1;

    /// <summary>The player wants to know how the pass works. Told whether its window shall follow.</summary>
    public event Action<bool>? InfoClickEvent;

    public PassBarView Bar => _bar;

    /// <summary>Waits until the player comes to the button, and takes along what is won meanwhile.</summary>
    internal PassBarKeyView? WaitingKey { get; set; }

    public override void Init(BaseEventModel model)
    {
        base.Init(model);
        _pass = (PassFeatureModel)model;
        _infoButton?.Clicked.Add(() => AskForInfo(openWindowAfter: false));
        // Who can't open the pass yet reads here what it's for.
        _infoButton?.Object.SetActive(_pass.IsInfoButtonEnabled);
        _lockTexts.Write(string.Create(CultureInfo.InvariantCulture, $"{_levelText} {_pass.UnlockLevel}"));
        _bar.Init(_pass);
        Refresh();
        VireoTick.TickEvent += Refresh;
    }

    public override void OnClick()
    {
        if (_pass is { IsUnlocked: true, IsAfterFTUE: false })
        {
            _pass.MarkPassFTUE();
            AskForInfo(openWindowAfter: true);
            return;
        }
        base.OnClick();
    }

    protected override bool ClickConditionAbstract() => _pass.IsUnlocked;

    protected override void OnShow()
    {
        Object.SetActive(_pass.ShowWidget);
        _bar.PlayBarAnimation().Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        VireoTick.TickEvent -= Refresh;
    }

    void AskForInfo(bool openWindowAfter) => App.Current.Journal.Tell(InfoClickEvent, listener => listener(openWindowAfter));

    void Refresh()
    {
        var isUnlocked = _pass.IsUnlocked;
        foreach (var part in _lockObjects)
            part.SetActive(!isUnlocked);
        foreach (var part in _unlockObjects)
            part.SetActive(isUnlocked);
        foreach (var part in _barObjects)
            part.SetActive(isUnlocked && _pass.IsProgressBarEnabled);
        foreach (var part in _milestoneObjects)
            part.SetActive(isUnlocked && _pass.IsMilestoneStatusEnabled);
        ShowRewards(isUnlocked && _pass.Milestones.CanClaimRewardFromAnyMilestone ? _pass.Milestones.ClaimableRewardsCount : 0);
    }

    void ShowRewards(int count)
    {
        if (count == _shownRewards)
            return;
        _shownRewards = count;
        _glow?.SetActive(count > 0);
        _pingObject?.SetActive(count > 0);
        _pingAmountTexts.Write(count.ToString(CultureInfo.InvariantCulture));
    }
}
