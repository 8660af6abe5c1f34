namespace Engine;

/// <summary>Turns the wheel into two fingers that move apart or together around the mouse.</summary>
sealed class WheelPinch
{
    const float StartDistance = 400f;
    const float PerStep = 60f;
    const int RestFrames = 12;

    float _distance;
    float _pending;
    int _framesLeft;
    Vector2 _center;

    public void Add(List<Touch> touches, Vector2 center, float steps)
    {
        _pending += steps;
        if (_framesLeft == 0)
        {
            if (_pending == 0)
                return;
            (_distance, _framesLeft, _center) = (StartDistance, RestFrames, center);
            // The step itself moves them in the next frame, for a finger can't begin and move at once.
            AddBoth(touches, 0, TouchPhase.Began);
            return;
        }
        var wanted = _pending * PerStep;
        // Fingers that have met let go after a while, and go on from afar.
        var move = Math.Max(wanted, PerStep - _distance);
        _pending = (wanted - move) / PerStep;
        _distance += move;
        _framesLeft = move != 0 ? RestFrames : _framesLeft - 1;
        AddBoth(touches, move / 2, _framesLeft == 0 ? TouchPhase.Ended : move != 0 ? TouchPhase.Moved : TouchPhase.Stationary);
    }

    void AddBoth(List<Touch> touches, float move, TouchPhase phase)
    {
        var reach = new Vector2(_distance / 2, 0);
        touches.Add(new(Touch.Wheel, _center - reach, new(-move, 0), phase));
        touches.Add(new(Touch.Wheel + 1, _center + reach, new(move, 0), phase));
    }
}
