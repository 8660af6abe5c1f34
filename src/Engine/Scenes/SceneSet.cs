namespace Engine;

/// <summary>
/// The loaded scenes. Scenes change between frames, never in the middle of one; two of the same name
/// can exist for a moment.
/// </summary>
public sealed class SceneSet
{
    readonly App _app;
    readonly List<Scene> _scenes = [];
    readonly List<SceneLoad> _loads = [];

    internal SceneSet(App app)
    {
        _app = app;
        Lasting = new("lasting");
        Active = new("start");
        _scenes.AddRange([Lasting, Active]);
    }

    /// <summary>Where new objects go.</summary>
    public Scene Active { get; set; }

    /// <summary>Holds what survives a change of scene.</summary>
    public Scene Lasting { get; }

    public IReadOnlyList<Scene> All => _scenes;

    /// <summary>Finds the template of a scene by its name; the content system sets it.</summary>
    internal Func<string, AssetLoad<Template>> Source { get; set; } = _ => new(Task.FromResult<Template?>(null));

    public event Action<Scene>? Loaded;
    public event Action<Scene>? Unloaded;

    /// <summary>Loads a scene in the background. It takes the place of the others unless it is additive.</summary>
    /// <param name="active">Makes an additive scene the active one before its first object wakes, so that what these create belongs to it.</param>
    public SceneLoad Load(string name, bool additive = false, bool active = false)
    {
        var load = new SceneLoad(name, additive, active || !additive, Source(name));
        _loads.Add(load);
        if (!_app.Loop.IsInFrame)
            FinishLoads();
        return load;
    }

    public void Unload(Scene scene)
    {
        if (scene == Lasting || !_scenes.Remove(scene))
            return;
        if (Active == scene)
            Active = _scenes.LastOrDefault(other => other != Lasting) ?? AddScene("empty");
        scene.Clear();
        _app.Journal.Guard(() => Unloaded?.Invoke(scene));
    }

    public Scene? Find(string name) => _scenes.LastOrDefault(scene => scene.Name == name);

    /// <summary>The first active object of this name in any scene.</summary>
    public SceneObject? FindObject(string name)
    {
        foreach (var scene in _scenes)
            foreach (var root in scene.Roots)
                if (FindActive(root, name) is { } found)
                    return found;
        return null;
    }

    /// <summary>Every active component of a kind, scene by scene.</summary>
    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var scene in _scenes)
            foreach (var root in scene.Roots)
                root.GetAllInChildren(found, includeInactive);
        return found;
    }

    /// <summary>Makes a tree of objects survive every change of scene.</summary>
    public void Keep(SceneObject item)
    {
        var root = item;
        while (root.Transform.Parent != null)
            root = root.Transform.Parent.Object;
        if (root.Scene == Lasting || root.Scene == null)
            return;
        root.LeaveRoots();
        Lasting.Add(root);
        root.EnterScene(Lasting);
    }

    internal void FinishLoads()
    {
        for (var i = 0; i < _loads.Count; i++)
        {
            var load = _loads[i];
            if (!load.IsReady || !load.AllowActivation)
                continue;
            _loads.RemoveAt(i--);
            _app.Journal.Guard(() => Finish(load));
            // Whoever waits for it goes on, whatever came of it.
            load.End();
        }
    }

    internal void Tell(Action<Component> message)
    {
        foreach (var component in FindAll<Component>())
            if (component.IsRunning)
                message(component);
    }

    // What lasts serves the others, so it goes last.
    internal void Clear()
    {
        for (var i = _scenes.Count - 1; i >= 0; i--)
            _scenes[i].Clear();
    }

    void Finish(SceneLoad load)
    {
        if (load.Template.Asset is not { } template)
        {
            Journal.Error($"Scene '{load.Name}' can't be loaded.");
            return;
        }
        var old = load.IsAdditive ? [] : _scenes.Where(scene => scene != Lasting).ToArray();
        var scene = AddScene(load.Name);
        if (load.BecomesActive)
            Active = scene;
        foreach (var outgoing in old)
            Unload(outgoing);
        TreeCopy.IntoScene(template.Root, scene);
        (load.Scene, load.IsDone) = (scene, true);
        _app.Journal.Guard(() => Loaded?.Invoke(scene));
    }

    Scene AddScene(string name)
    {
        var scene = new Scene(name);
        _scenes.Add(scene);
        return scene;
    }

    static SceneObject? FindActive(SceneObject item, string name)
    {
        if (!item.IsActive)
            return null;
        if (item.Name == name)
            return item;
        foreach (var child in item.Transform.Children)
            if (FindActive(child.Object, name) is { } found)
                return found;
        return null;
    }
}
