namespace Game;

/// <summary>A receiver of what <see cref="AnalysisManager"/> tells. Each overrides what it wants to hear.</summary>
public abstract class BaseAnalysis : Component
{
    /// <summary>Whether it has everything that it needs to receive.</summary>
    public virtual bool IsReady => true;

    public virtual void LevelStart(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelComplete(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelFailed(int level, IReadOnlyDictionary<string, object> args) { }
    public virtual void LevelRevived(int level, IReadOnlyDictionary<string, object> args) { }
}
