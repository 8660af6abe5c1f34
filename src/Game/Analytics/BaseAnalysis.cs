namespace Game;

/// <summary>A receiver of what <see cref="AnalysisManager"/> tells. Each overrides what it wants to hear.</summary>
public abstract class BaseAnalysis : Component
{
    /// <summary>Switched off, it keeps single events to itself.</summary>
    [Authored] internal bool _toggle = true;

    /// <summary>Whether it has everything that it needs to receive.</summary>
    public virtual bool IsReady => true;

    public virtual void LevelStart(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelComplete(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelFailed(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelRevived(int level, IReadOnlyDictionary<string, object> args) { }

    public virtual void Track(string evt) { }
    public virtual void TrackWithArgs(string evt, IReadOnlyDictionary<string, object> args) { }
    public virtual void CustomEvent(string name, IReadOnlyDictionary<string, object> args) { }
    public virtual void RewardVideoEnd(IReadOnlyDictionary<string, object> args) { }

    // A shop on the web, where some things cost nothing.
    public virtual void WebPayHomepage() { }
    public virtual void WebPayImpression() { }
    public virtual void WebPayWebPayClick() { }
    public virtual void WebPayRewardSuccess() { }
    public virtual void WebPayImpressionFree() { }
    public virtual void WebPayWebPayClickFree() { }
    public virtual void WebPayRewardSuccessFree() { }
}
