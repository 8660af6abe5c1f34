namespace Engine;

/// <summary>A property that the states of an animator drive, and how it was before they did.</summary>
sealed class DrivenMember(ClipMember member, EngineObject target)
{
    readonly float[] _before = new float[4];
    readonly float[] _from = new float[4];
    readonly float[] _left = new float[4];
    bool _isChanged;
    bool _isLeft;

    public EngineObject Target => target;

    /// <summary>By the clip of the running state.</summary>
    public bool IsDriven { get; private set; }

    public bool Is(ClipMember otherMember, EngineObject otherTarget) => member == otherMember && target == otherTarget;

    /// <summary>Prepares for the next state.</summary>
    public void Begin()
    {
        IsDriven = false;
        if (target.IsDestroyed)
            return;
        member.Read(target, _from);
        // What code or a motion changed since the clip let go is theirs.
        if (_isLeft && !_from.AsSpan().SequenceEqual(_left))
            _isChanged = false;
        _isLeft = false;
    }

    public void Drive()
    {
        if (!_isChanged)
            _from.CopyTo(_before, 0);
        IsDriven = _isChanged = true;
    }

    /// <summary>Shows a value, or with less weight something between it and the value at the state's start.</summary>
    public void Show(Span<float> value, float weight)
    {
        if (target.IsDestroyed)
            return;
        if (weight < 1f)
            for (var i = 0; i < value.Length; i++)
                value[i] = float.Lerp(_from[i], value[i], weight);
        member.Write(target, value);
    }

    public void PutBack(float weight)
    {
        if (!_isChanged)
            return;
        Span<float> value = stackalloc float[4];
        _before.CopyTo(value);
        Show(value, weight);
        _isChanged = weight < 1f;
    }

    /// <summary>Remembers what the clips leave behind, to tell later whether somebody else took over.</summary>
    public void Leave()
    {
        if (!_isChanged || target.IsDestroyed)
            return;
        member.Read(target, _left);
        _isLeft = true;
    }
}
