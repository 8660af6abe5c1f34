namespace Toolbox;

/// <summary>Bends texts along a curve: the words on a ribbon, say.</summary>
public sealed class CurvedRichText : Component
{
    const float SlopeStep = 0.001f;

    /// <summary>The text on its own object without any.</summary>
    [Authored] internal List<Text> _texts = [];
    [Authored] internal Curve _curve = Curve.Constant(0f);
    [Authored] internal float _curveMultiplier = 50f;
    [Authored] internal float _rotationMultiplier = 1f;

    public void ApplyCurve()
    {
        foreach (var text in _texts)
            if (text.Exists())
                Bend(text);
    }

    protected override void OnCreated()
    {
        if (_texts.Count == 0 && Get<Text>() is { } text)
            _texts.Add(text);
    }

    protected override void OnEnabled() => BendSoon().Forget();

    // By then the texts have their words and their places.
    async Task BendSoon()
    {
        await Frames.Next(Life);
        if (IsRunning)
            ApplyCurve();
    }

    void Bend(Text text)
    {
        var (left, right) = (float.MaxValue, float.MinValue);
        for (var i = 0; i < text.LetterCount; i++)
            if (text.IsLetterVisible(i))
                (left, right) = (Math.Min(left, text.LetterRect(i).X), Math.Max(right, text.LetterRect(i).Max.X));
        for (var i = 0; i < text.LetterCount; i++)
            if (text.IsLetterVisible(i))
                text.MoveLetter(i, PoseAt(text.LetterRect(i).Center, left, right - left));
    }

    Matrix3x2 PoseAt(Vector2 center, float left, float width)
    {
        var share = width > 0f ? Math.Clamp((center.X - left) / width, 0f, 1f) : 0f;
        var lift = _curve.At(share) * _curveMultiplier;
        var slope = MathF.Atan2(_curve.At(share + SlopeStep) * _curveMultiplier - lift, width * SlopeStep);
        return Matrix3x2.CreateRotation(slope * _rotationMultiplier, center) * Matrix3x2.CreateTranslation(0f, lift);
    }
}
