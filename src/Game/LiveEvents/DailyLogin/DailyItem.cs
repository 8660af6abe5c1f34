using Runtime;

namespace Game;

/// <summary>A day in the week of gifts, with what it brings.</summary>
public sealed class DailyItem : Component
{
    const string Rest = "Rest";

    [Authored] internal Text _lbl_title = null!;
    [Authored] internal RewardItem _img_item = null!;

    /// <summary>Shines while the gift can be taken.</summary>
    [Authored] internal SceneObject _pl_daily_in = null!;

    /// <summary>What lies below and on a gift that was taken.</summary>
    [Authored] internal SceneObject[] _pl_daily_tick = [];

    /// <summary>What leaves the card when the gift is taken: the gift itself, or all that comes out of a box.</summary>
    [Authored] internal RewardItem[] _contents = [];

    [Authored] internal AniWrapper _motions = null!;
    [Authored] internal string _claimMotion = "anim_dailyItem_claim";
    [Authored] internal GiftFlight _flight = null!;

    IReadOnlyList<RewardData> _taken = [];

    /// <param name="reward">Null for a surprise.</param>
    public void Show(string title, RewardData? reward, bool isClaimable, bool isTaken)
    {
        _motions.Play(Rest);
        _lbl_title.Value = title;
        _img_item.Object.SetActive(reward != null);
        if (reward != null)
            _img_item.Show(reward, goldId: 3);
        _img_item.Icon!.Color = Color.White.WithAlpha(isTaken ? 0.5f : 1f);
        _pl_daily_in.SetActive(isClaimable);
        Mark(isTaken);
    }

    /// <param name="seen">Called when the player has seen all of it.</param>
    public void Take(IReadOnlyList<RewardData> rewards, Action seen)
    {
        _taken = rewards;
        for (var i = 0; i < _contents.Length; i++)
        {
            _contents[i].Object.SetActive(i < rewards.Count);
            if (i < rewards.Count)
                _contents[i].Show(rewards[i], goldId: 3);
        }
        Mark(isTaken: true);
        _motions.Play(_claimMotion, seen);
    }

    /// <summary>Called by the motion when the gifts set out for their counters.</summary>
    internal void LetFly() => _flight.Play(_contents, _taken);

    void Mark(bool isTaken)
    {
        foreach (var mark in _pl_daily_tick)
            mark.SetActive(isTaken);
    }
}
