/*
 * Throws out the rewards given to Init one after another. PlayAnimation starts the sequence
 * without waiting for it, so Init has to come first; with no elements nothing is thrown.
 */
using Kit;

namespace Game;

/// <summary>A chest that throws its rewards out, by turns to the left and to the right.</summary>
public sealed class ParallelChestView : ChestView
{
    [Authored] internal Image? _chestImage;
    [Authored] internal Transform? _leftTransform;
    [Authored] internal Transform? _rightTransform;
    [Authored] internal Template? _rewardView;
    [Authored] internal float _rewardDestroyDelay = 1f;
    [Authored] internal float _delayBetweenRewards = 0.3f;
    [Authored] internal float _scale = 1f;

    List<(Sprite? Icon, string Text)> _elements = [];

    public override void Init(Sprite? sprite, List<(Sprite? Icon, string Text)> elements) => (_chestImage!.Sprite, _elements) = (sprite, elements);

    public override void PlayAnimation() => ThrowRewards().Forget();

    async Task ThrowRewards()
    {
        for (var i = 0; i < _elements.Count; i++)
        {
            // Even positions go left and odd ones right, so three rewards fly left, right, left.
            var reward = _rewardView!.Copy(i % 2 == 0 ? _leftTransform : _rightTransform).Get<RewardView>()!;
            reward.Load(_elements[i].Text, "", _elements[i].Icon);
            reward.Transform.LocalScale = new(_scale);
            reward.FadeCollect();
            // Each reward has its own timer, independent of the loop. With the defaults, throws
            // start at 0, 0.3, 0.6 and 0.9 seconds and the first reward goes at 1, so up to four
            // are there together.
            _ = Motion.After(_rewardDestroyDelay, reward.Object.Destroy).Bind(reward);
            await Frames.Seconds(_delayBetweenRewards, Life);
        }
    }
}
