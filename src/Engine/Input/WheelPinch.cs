namespace Engine;

/// <summary>Turns the wheel into two fingers that move apart or together around the mouse.</summary>
sealed class WheelPinch
{
    // In shares of the screen's height.
    const float StartDistance = 0.3f;
    const float PerStep = 0.045f;
    const int RestFrames = 12;

    float _distance;
    float _pending;
    int _framesLeft;
    Vector2 _center;

    public void Add(List<Touch> touches, Vector2 center, float steps, float height)
    {
        _pending += steps;
        if (_framesLeft == 0)
        {
            if (_pending == 0)
                return;
            (_distance, _framesLeft, _center) = (StartDistance, RestFrames, center);
            // The step itself moves them in the next frame, for a finger can't begin and move at once.
            AddBoth(touches, 0, height, TouchPhase.Began);
            return;
        }
        var wanted = _pending * PerStep;
        // Fingers that have met let go after a while, and go on from afar.
        var move = Math.Max(wanted, PerStep - _distance);
        _pending = (wanted - move) / PerStep;
        _distance += move;
        _framesLeft = move != 0 ? RestFrames : _framesLeft - 1;
        AddBoth(touches, move / 2, height, _framesLeft == 0 ? TouchPhase.Ended : move != 0 ? TouchPhase.Moved : TouchPhase.Stationary);
    }

    void AddBoth(List<Touch> touches, float move, float height, TouchPhase phase)
    {
        var (reach, way) = (new Vector2(_distance / 2 * height, 0), new Vector2(move * height, 0));
        touches.Add(new(Touch.Wheel, _center - reach, -way, phase));
        touches.Add(new(Touch.Wheel + 1, _center + reach, way, phase));
    }
}
