/*
 * Starts a routine on each enable that poses the letters of all the texts from one running time.
 * Reveal adds up the frame times, MoveLetters turns the sum into a share for each letter, and
 * PoseAt turns that share into a matrix. The routine ends after the first pass in which no visible
 * letter has a share below 1.
 */
using System.Collections;

namespace Toolbox;

/// <summary>Texts whose letters hop into their places, one after another, whenever they are shown.</summary>
public sealed class RichTextSequentialWaveReveal : Component
{
    [Authored] internal List<Text> _textComponents = [];

    /// <summary>The seconds that each letter takes.</summary>
    [Authored] internal float _totalDuration = 2f;
    [Authored] internal float _characterDelay = 0.05f;
    [Authored] internal float _scaleAmplitude = 0.5f;
    [Authored] internal Curve _scaleCurve = Curve.EaseInOut;
    [Authored] internal float _positionAmplitude = 10f;
    [Authored] internal Curve _positionCurve = Curve.EaseInOut;

    protected override void OnEnabled() => StartRoutine(Reveal());

    IEnumerator Reveal()
    {
        for (var time = 0f; MoveLetters(time); time += App.Current.Clock.Delta)
            yield return null;
    }

    /// <summary>False when every letter has come to rest.</summary>
    bool MoveLetters(float time)
    {
        var isMoving = false;
        foreach (var text in _textComponents)
            for (var i = 0; text.Exists() && i < text.LetterCount; i++)
            {
                if (!text.IsLetterVisible(i))
                    continue;
                // Letter 10 at 1.5 seconds has (1.5 - 0.5) / 2 = 0.5 with the defaults; below 0
                // its turn hasn't come. Letters that are skipped still count, so a gap delays
                // those after it.
                var share = (time - _characterDelay * i) / _totalDuration;
                isMoving |= share < 1f;
                text.MoveLetter(i, PoseAt(share, text.LetterRect(i).Center));
            }
        return isMoving;
    }

    Matrix3x2 PoseAt(float share, Vector2 center)
    {
        if (share >= 1f)
            return Matrix3x2.Identity;
        if (share < 0f)
            return Matrix3x2.CreateScale(0f, center);
        // Zero at both ends and 1 halfway, so the hop and the extra size have gone when the letter
        // comes to rest.
        var wave = MathF.Sin(share * MathF.PI);
        var scale = _scaleCurve.At(share) * (1f + wave * _scaleAmplitude);
        return Matrix3x2.CreateScale(scale, center) * Matrix3x2.CreateTranslation(0f, wave * _positionCurve.At(share) * _positionAmplitude);
    }
}
