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
        if (_framesLeft == 0)
        {
            if (steps == 0)
                return;
            (_distance, _framesLeft, _center) = (StartDistance, RestFrames, center);
            AddBoth(touches, 0, TouchPhase.Began);
            // The step itself moves them in the next frame, for a finger can't begin and move at once.
            _pending = steps;
            return;
        }
        var move = (steps + _pending) * PerStep;
        _pending = 0;
        _framesLeft = steps != 0 ? RestFrames : _framesLeft - 1;
        if (_distance + move < PerStep)
            _framesLeft = 0;
        else
            _distance += move;
        AddBoth(touches, move / 2, _framesLeft == 0 ? TouchPhase.Ended : move != 0 ? TouchPhase.Moved : TouchPhase.Stationary);
    }

    void AddBoth(List<Touch> touches, float move, TouchPhase phase)
    {
        var reach = new Vector2(_distance / 2, 0);
        touches.Add(new(Touch.Wheel, _center - reach, new(-move, 0), phase));
        touches.Add(new(Touch.Wheel + 1, _center + reach, new(move, 0), phase));
    }
}
