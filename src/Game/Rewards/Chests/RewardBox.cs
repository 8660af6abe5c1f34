namespace Game;

/// <summary>A chest that still waits, can be opened, or was opened. Before and after, a tap tells what is in it.</summary>
public sealed class RewardBox : Component
{
    [Authored] internal Button _btn_box = null!;
    [Authored] internal Image _image_box = null!;
    [Authored] internal Animator _ani_reward = null!;
    [Authored] internal SceneObject _obj_tick = null!;

    /// <summary>Lies over the chest, with a line for each reward.</summary>
    [Authored] internal SceneObject _obj_tip = null!;
    [Authored] internal RewardItem _obj_item = null!;

    [Authored] internal bool _hide_btn_after_rewarded;

    readonly List<RewardItem> _items = [];

    /// <param name="icon">From 1 to 4 for its picture; below 0 it keeps its own.</param>
    /// <param name="tip">A tap on a chest that can't be opened tells what is in it.</param>
    public ERewardState Refresh(int icon, IReadOnlyList<RewardData> rewards, Func<ERewardState>? funcRewardState, Action<IReadOnlyList<RewardData>> onClaimRewards, bool tip)
    {
        if (icon >= 0)
            UIUtility.LoadSprite(_image_box, icon switch { <= 1 => "img_box_02", 2 => "img_box_01", 3 => "img_box_04", _ => "img_box_05" });
        var state = funcRewardState?.Invoke() ?? ERewardState.NotClaimable;
        _obj_item.Object.SetActive(false);
        _obj_tip.SetActive(false);
        _obj_tick.SetActive(state == ERewardState.Claimed);
        _ani_reward.Play(state == ERewardState.Claimable ? "img_reward_in" : "img_reward_idle");
        _btn_box.Object.SetActive(state != ERewardState.Claimed || !_hide_btn_after_rewarded);
        _btn_box.Clicked.RemoveAll();
        if (state == ERewardState.Claimable)
            _btn_box.Clicked.Add(() => onClaimRewards(rewards));
        else if (tip)
            _btn_box.Clicked.Add(() => ShowTip(rewards));
        return state;
    }

    void ShowTip(IReadOnlyList<RewardData> rewards)
    {
        if (rewards.Count == 0)
            return;
        App.Current.State<OpenTip>().Replace(_obj_tip);
        while (_items.Count < rewards.Count)
            _items.Add(_obj_item.Object.Copy(_obj_item.Transform.Parent).Get<RewardItem>()!);
        for (var i = 0; i < _items.Count; i++)
        {
            _items[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                _items[i].Show(rewards[i]);
        }
    }

    /// <summary>One at a time, whichever chest it belongs to.</summary>
    sealed class OpenTip
    {
        SceneObject? _tip;

        public void Replace(SceneObject tip)
        {
            _tip.OrNull()?.SetActive(false);
            (_tip = tip).SetActive(true);
        }
    }
}
