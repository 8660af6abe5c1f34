/*
 * Sets the local scale anew each frame from a sine of the app's clock.
 */
namespace Kit;

/// <summary>Swells and shrinks for ever.</summary>
public sealed class QvoPulsator : Component
{
    [Authored] internal float _amplitude = 0.5f;
    [Authored] internal float _frequency = 3f;

    /// <summary>The smallest size.</summary>
    [Authored] internal float _minAmplitude = 0.5f;

    /// <summary>
    /// The sine is brought from -1..1 to 0..1, so the usual values swing between 0.5 and 0.5 + 0.5
    /// = 1.
    /// </summary>
    protected override void OnFrame() =>
        Transform.LocalScale = new(_minAmplitude + _amplitude * ((float)Math.Sin(App.Current.Clock.Now * _frequency) * 0.5f + 0.5f));
}
