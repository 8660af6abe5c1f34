using Runtime;

namespace Game;

/// <summary>The way up to the treasure, with a stone for each win. The player travels it among others.</summary>
public sealed class StreakRoad : Component
{
    const float HopSeconds = 0.5f, FallSeconds = 0.8f;
    const float HopHeight = 70f, FallDepth = 700f;

    /// <summary>The first stone; the others are copies of it.</summary>
    [Authored] internal StreakStone _stone = null!;

    [Authored] internal RectTransform _treasure = null!;
    [Authored] internal RectTransform _player = null!;
    [Authored] internal RectTransform _others = null!;

    /// <summary>How far the stones lie to both sides, and from the first to the last.</summary>
    [Authored] internal Vector2 _size;

    /// <summary>From the last stone to the treasure.</summary>
    [Authored] internal float _lastStride;

    /// <summary>Where the travellers stand at the end, seen from the treasure.</summary>
    [Authored] internal Vector2 _besideTreasure;

    /// <summary>The room that a stone needs. Where there is less, the stones are smaller.</summary>
    [Authored] internal float _stoneHeight;

    /// <summary>How it shows what a won level has changed, and a lost one.</summary>
    [Authored] internal CommandSequenceRunner _winSequence = null!;
    [Authored] internal CommandSequenceRunner _failSequence = null!;

    readonly List<StreakStone> _stones = [];
    int _from;
    int _total;

    /// <summary>Puts the player where they are, and plays what the last level has changed.</summary>
    public void Show(int reached, int total, EStreakLevelOutcome outcome)
    {
        // Hasty players close the window before it has shown its news, and open it again.
        _winSequence.Stop();
        _failSequence.Stop();
        (_from, _total) = (Math.Clamp(outcome == EStreakLevelOutcome.Win ? reached - 1 : reached, 0, total), total);
        Lay(_from, total);
        Place(_player, PlaceOf(_from, total));
        Place(_others, PlaceOf(_from, total));
        if (outcome != EStreakLevelOutcome.None)
            (outcome == EStreakLevelOutcome.Win ? _winSequence : _failSequence).Play().Forget();
    }

    /// <summary>To the next stone; behind the treasure there is none.</summary>
    internal Motion Move(EStreakMove move) => move switch
    {
        EStreakMove.PlayerFalls => Fall(),
        EStreakMove.PlayerGoesOn => GoOn(_player).Then(() => Arrive(_from + 1)),
        _ => GoOn(_others),
    };

    void Lay(int reached, int total)
    {
        while (_stones.Count < total)
            _stones.Add(_stones.Count == 0 ? _stone : _stone.Object.Copy(_stone.Transform.Parent).Get<StreakStone>()!);
        var scale = new Vector3(Math.Min(1f, StrideOf(total) / _stoneHeight));
        for (var i = 0; i < _stones.Count; i++)
        {
            _stones[i].Object.SetActive(i < total);
            _stones[i].Show(i, i > 0 && i <= reached);
            Place((RectTransform)_stones[i].Transform, PlaceOf(i, total));
            _stones[i].Transform.LocalScale = scale;
        }
    }

    /// <summary>The stones lie to the left, in the middle, to the right; the treasure is in the middle.</summary>
    Vector2 PlaceOf(int stone, int total)
    {
        var left = total - stone;
        if (left == 0)
            return _treasure.AnchoredPosition + _besideTreasure;
        return _treasure.AnchoredPosition - new Vector2(_size.X * MathF.Sin(left * MathF.PI / 2f), _lastStride + (left - 1) * StrideOf(total));
    }

    float StrideOf(int total) => _size.Y / Math.Max(1, total - 1);

    static void Place(RectTransform thing, Vector2 place)
    {
        thing.StopMotions();
        (thing.AnchoredPosition, thing.LocalAngles, thing.LocalScale) = (place, default, Vector3.One);
    }

    Motion GoOn(RectTransform traveller) => Hop(traveller, PlaceOf(Math.Min(_from + 1, _total), _total));

    static Motion Hop(RectTransform traveller, Vector2 goal) => traveller
        .Slide((start, share) => Vector2.Lerp(start, goal, share) + new Vector2(0f, HopHeight * MathF.Sin(share * MathF.PI)), HopSeconds)
        .Eased(Ease.InOutSine).Unscaled();

    Motion Fall()
    {
        _player.RotateLocalTo(new Vector3(0f, 0f, -160f), FallSeconds).Eased(Ease.InQuad).Unscaled();
        return _player.SlideBy(new(0f, -FallDepth), FallSeconds).Eased(Ease.InBack).Unscaled();
    }

    void Arrive(int stone)
    {
        if (stone < _stones.Count && _stones[stone].Object.IsActive)
            _stones[stone].Reach();
        else
            _treasure.PunchScale(new(0.2f), HopSeconds).Unscaled();
    }
}
