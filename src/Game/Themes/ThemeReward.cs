using Runtime;

namespace Game;

/// <summary>What waits at a place of the progress bar: a tap takes it, or tells how many levels are missing.</summary>
public sealed class ThemeReward : GameView
{
    const float TipSeconds = 3f;

    [Authored] internal Button _btn_reward = null!;
    [Authored] internal RewardItem _reward = null!;

    /// <summary>Calls the player while it can be taken.</summary>
    [Authored] internal Animator _animator = null!;
    [Authored] internal SceneObject _ready = null!;
    [Authored] internal SceneObject _img_ck = null!;

    /// <summary>Bursts out of it when it's taken.</summary>
    [Authored] internal SceneObject _fx = null!;
    [Authored] internal SceneObject _img_unlocktip = null!;
    [Authored] internal Text _lbl_unlocktip = null!;

    /// <summary>Of the tip; it points at the reward.</summary>
    [Authored] internal RectTransform _tail = null!;

    Motion? _tipEnd;

    /// <param name="missing">Levels still to be won for it.</param>
    public void Show(RewardData reward, int missing, bool isTaken, Action take)
    {
        var isReady = missing <= 0 && !isTaken;
        ShowPicture(reward);
        HideTip();
        _ready.SetActive(isReady);
        _img_ck.SetActive(isTaken);
        _lbl_unlocktip.Value = $"Complete <color=#E0262E>{missing}</color> levels";
        _btn_reward.Enabled = !isTaken;
        _btn_reward.Clicked.RemoveAll();
        _btn_reward.Clicked.Add(isReady ? take : ShowTip);
        Object.SetActive(true);
        _animator.Play(isReady ? "img_reward_in" : "img_reward_idle");
    }

    /// <summary>Puts it on its place on the bar, with its tip inside the screen.</summary>
    /// <param name="share">Of the bar, from its beginning.</param>
    public void Place(float share)
    {
        const float tipShift = 150;
        var place = (RectTransform)Object.Transform;
        (place.AnchorMin, place.AnchorMax) = (place.AnchorMin with { X = share }, place.AnchorMax with { X = share });
        var tip = (RectTransform)_img_unlocktip.Transform;
        var shift = (0.5f - share) * tipShift;
        tip.AnchoredPosition = tip.AnchoredPosition with { X = shift };
        _tail.AnchoredPosition = _tail.AnchoredPosition with { X = -shift };
    }

    public void Celebrate()
    {
        _fx.SetActive(false);
        _fx.SetActive(true);
        _animator.Play("img_reward_taken");
    }

    protected override void OnDisabled() => HideTip();

    void ShowPicture(RewardData reward)
    {
        if (reward.type != ERewardType.kHouseRole)
        {
            _reward.Show(reward);
            return;
        }
        UIUtility.LoadSpriteFromAtlas(_reward.Icon!, ConfigPool.Get<HouseRoleConfig>().GetHouseRoleByID(reward.num)?.Role, "Customer", "rooms");
        _reward.Amount!.Value = "";
    }

    void ShowTip()
    {
        HideTip();
        _img_unlocktip.SetActive(true);
        _tipEnd = Motion.After(TipSeconds, HideTip);
    }

    void HideTip()
    {
        _tipEnd?.Stop();
        _img_unlocktip.SetActive(false);
    }
}
