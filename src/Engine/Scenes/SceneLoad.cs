namespace Engine;

/// <summary>A scene on its way. With activation held back it waits, ready, until it is allowed.</summary>
public sealed class SceneLoad : IPending
{
    internal SceneLoad(string name, bool additive, Task<Template?> template) =>
        (Name, IsAdditive, Template) = (name, additive, template);

    public string Name { get; }
    public bool IsAdditive { get; }
    public bool AllowActivation { get; set; } = true;

    /// <summary>Loaded and only held back by <see cref="AllowActivation"/>.</summary>
    public bool IsReady => Template.IsCompleted;

    public bool IsDone { get; internal set; }

    /// <summary>The new scene; null when it could not be loaded.</summary>
    public Scene? Scene { get; internal set; }

    internal Task<Template?> Template { get; }
}
