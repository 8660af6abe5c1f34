using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Anything that the engine can destroy while others still hold it: scene objects, components, assets.</summary>
public abstract class EngineObject
{
    static int _lastId;

    /// <summary>Unique in the process, never reused.</summary>
    public int Id { get; } = Interlocked.Increment(ref _lastId);

    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; private protected set; }

    /// <summary>The copy made of this object while a tree is being copied.</summary>
    internal EngineObject? Twin { get; set; }

    /// <summary>Destroys it at once, in the middle of the frame.</summary>
    public virtual void DestroyNow() => IsDestroyed = true;

    public override string ToString() => $"{Name} ({GetType().Name})";
}

/// <summary>The one way to ask whether an object that somebody holds is still there.</summary>
public static class Presence
{
    public static bool Exists([NotNullWhen(true)] this EngineObject? item) => item is { IsDestroyed: false };

    public static bool IsMissing([NotNullWhen(false)] this EngineObject? item) => item is null or { IsDestroyed: true };

    /// <summary>Null for a destroyed object, so that ?. and ?? can follow.</summary>
    public static T? OrNull<T>(this T? item) where T : EngineObject => item is { IsDestroyed: false } ? item : null;
}
