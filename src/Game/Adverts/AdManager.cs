namespace Game;

/// <summary>The rules for the adverts between levels.</summary>
public sealed class AdManager : Component
{
    [Authored] internal float _interstitialTime = 15f;
    [Authored] internal int _interstitialNum = 2;
    [Authored] internal int _startLv;

    /// <summary>The least seconds between two adverts.</summary>
    public float InterstitialTime { get => _interstitialTime; set => _interstitialTime = value; }

    /// <summary>The least levels between two adverts.</summary>
    public int InterstitialNum { get => _interstitialNum; set => _interstitialNum = value; }

    /// <summary>The first level with adverts.</summary>
    public int StartLv { get => _startLv; set => _startLv = value; }
}
