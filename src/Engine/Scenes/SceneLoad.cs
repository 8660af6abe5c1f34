using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// A scene on its way. With activation held back it waits, ready, until it is allowed. Whoever awaits it goes on when
/// its objects are there and enabled, before the first frame of any, or when it failed.
/// </summary>
public sealed class SceneLoad : IPending
{
    readonly TaskCompletionSource<Scene?> _end = new();

    internal SceneLoad(string name, bool additive, bool active, AssetLoad<Template> template) =>
        (Name, IsAdditive, BecomesActive, Template) = (name, additive, active, template);

    public string Name { get; }
    public bool IsAdditive { get; }
    public bool BecomesActive { get; }
    public bool AllowActivation { get; set; } = true;

    /// <summary>Loaded and only held back by <see cref="AllowActivation"/>.</summary>
    public bool IsReady => Template.IsDone;

    public bool IsDone { get; internal set; }

    /// <summary>From 0 to 1; 0.9 when it is ready.</summary>
    public float Progress => IsDone ? 1f : Template.Progress * 0.9f;

    /// <summary>The new scene; null when it could not be loaded.</summary>
    public Scene? Scene { get; internal set; }

    /// <summary>Why there is no scene.</summary>
    public Exception? Failure => Template.Failure;

    internal AssetLoad<Template> Template { get; }

    public TaskAwaiter<Scene?> GetAwaiter() => _end.Task.GetAwaiter();

    internal void End()
    {
        IsDone = true;
        _end.SetResult(Scene);
    }
}
