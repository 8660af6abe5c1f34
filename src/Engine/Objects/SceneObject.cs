namespace Engine;

/// <summary>
/// A named node of a scene: its place, its components and its children. One outside any scene is dormant:
/// it can be built and stored, and none of its components' hooks run.
/// </summary>
public sealed class SceneObject : EngineObject
{
    readonly List<Component> _components = [];
    bool _isActiveSelf = true;

    /// <summary>Makes an object in the active scene.</summary>
    public SceneObject(string name, Transform? transform = null) : this(name, transform, App.Current.Scenes.Active)
    {
    }

    internal SceneObject(string name, Transform? transform, Scene? scene)
    {
        Name = name;
        Transform = transform ?? new Transform();
        Transform.Attach(this);
        _components.Add(Transform);
        if (scene == null)
            return;
        scene.Add(this);
        Scene = scene;
        RefreshActive();
    }

    public Transform Transform { get; private set; }

    /// <summary>The scene it stands in; null while dormant.</summary>
    public Scene? Scene { get; private set; }

    /// <summary>The template whose root this is.</summary>
    internal Template? Template { get; set; }

    /// <summary>0 to 31; children don't follow it.</summary>
    public int Layer { get; set; }

    public bool IsActiveSelf => _isActiveSelf;

    /// <summary>Whether it and everything above it is active, in a scene.</summary>
    public bool IsActive { get; private set; }

    public IReadOnlyList<Component> Components => _components;

    /// <summary>Its last hooks are running.</summary>
    internal bool IsEnding { get; private set; }

    bool MayBeActive => _isActiveSelf && !IsEnding;

    /// <summary>Makes an object outside any scene, the start of a template.</summary>
    public static SceneObject Dormant(string name, Transform? transform = null) => new(name, transform, null);

    /// <summary>Makes a child with the same layer.</summary>
    public SceneObject AddChild(string name, Transform? transform = null)
    {
        var child = new SceneObject(name, transform, null) { Layer = Layer };
        child.Transform.SetParent(Transform, keepWorld: false);
        return child;
    }

    public void SetActive(bool active)
    {
        if (_isActiveSelf == active)
            return;
        _isActiveSelf = active;
        RefreshActive();
    }

    /// <summary>Adds a component; <paramref name="setup"/> runs before its first hook.</summary>
    public T Add<T>(Action<T>? setup = null) where T : Component, new()
    {
        var component = new T();
        component.Attach(this);
        setup?.Invoke(component);
        Join(component);
        return component;
    }

    public Component Add(Type type)
    {
        var component = ComponentShape.Of(type).Make();
        component.Attach(this);
        Join(component);
        return component;
    }

    /// <summary>The first component that is a <typeparamref name="T"/>, an interface perhaps.</summary>
    public T? Get<T>() where T : class
    {
        for (var i = 0; i < _components.Count; i++)
            if (_components[i] is T found && !_components[i].IsDestroyed)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public T? GetInParents<T>(bool includeInactive = false) where T : class
    {
        for (var node = Transform; node != null; node = node.Parent)
            if ((includeInactive || node.Object.IsActive) && node.Object.Get<T>() is { } found)
                return found;
        return null;
    }

    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
            if (child.Object.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    /// <summary>All in this object and below, depth first, in the order of the hierarchy.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetAllInChildren(found, includeInactive);
        return found;
    }

    public void GetAllInChildren<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive)
            return;
        for (var i = 0; i < _components.Count; i++)
            if (_components[i] is T match && !_components[i].IsDestroyed)
                found.Add(match);
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Object.GetAllInChildren(found, includeInactive);
    }

    /// <summary>A child by its path, like "center/title"; inactive ones too. An empty path is the object itself.</summary>
    public SceneObject? Find(string path)
    {
        var node = Transform;
        foreach (var part in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            node = part == ".." ? node.Parent : node.ChildNamed(part);
            if (node == null)
                return null;
        }
        return node.Object;
    }

    /// <summary>The component of the child at this path.</summary>
    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>Calls the method of this name on every component that has one, here and below.</summary>
    public void Call(string method, object? argument = null)
    {
        foreach (var component in GetAllInChildren<Component>())
            BoundCall.TryInvoke(component, method, argument);
    }

    /// <summary>Sets the layer here and on everything below.</summary>
    public void SetLayers(int layer)
    {
        Layer = layer;
        foreach (var child in Transform.Children)
            child.Object.SetLayers(layer);
    }

    /// <summary>Copies this object and all below it. References inside the tree point into the copy.</summary>
    public SceneObject Copy(Transform? parent = null, bool keepWorld = false) => TreeCopy.Of(this, parent, keepWorld);

    /// <summary>Destroys it, with all below it, at the end of the frame.</summary>
    public void Destroy() => App.Current.Loop.Doom(this);

    public override void DestroyNow()
    {
        if (IsDestroyed || IsEnding)
            return;
        IsEnding = true;
        SetActive(false);
        var hooks = App.Current.Loop.Hooks;
        var first = hooks.Next;
        CollectTree(hooks);
        hooks.Destroy(first);
        EndTree();
        if (Transform.Parent != null)
            Transform.Detach();
        else
            Scene?.Remove(this);
        Scene = null;
    }

    internal void Forget(Component component)
    {
        if (component == Transform)
            return;
        _components.Remove(component);
        Transform.ForgetEnclosure();
    }

    /// <summary>Takes a component that a copy or a stored tree brings, without running hooks.</summary>
    internal void Adopt(Component component)
    {
        component.Attach(this);
        _components.Add(component);
    }

    internal void SetActiveSelfQuietly(bool active) => _isActiveSelf = active;

    /// <summary>Follows the parent into its scene, or into none.</summary>
    internal void EnterScene(Scene? scene)
    {
        if (Scene != scene)
            SetScene(scene);
        RefreshActive();
    }

    /// <summary>Puts trees into a scene as one: each hook finds all of them there.</summary>
    internal static void EnterTogether(ReadOnlySpan<SceneObject> roots, Scene scene)
    {
        var hooks = App.Current.Loop.Hooks;
        var first = hooks.Next;
        foreach (var root in roots)
        {
            scene.Add(root);
            root.SetScene(scene);
            if (root._isActiveSelf)
                root.MarkActive(true, hooks);
        }
        hooks.SwitchOn(first);
    }

    internal void LeaveRoots() => Scene?.Remove(this);

    void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in Transform.Children)
            child.Object.SetScene(scene);
    }

    void Join(Component component)
    {
        _components.Add(component);
        Transform.ForgetEnclosure();
        if (!IsActive)
            return;
        component.Create();
        component.Enable();
    }

    // The whole tree knows its state before the first hook runs.
    void RefreshActive()
    {
        var active = MayBeActive && Scene != null && (Transform.Parent?.Object.IsActive ?? true);
        if (active == IsActive)
            return;
        var hooks = App.Current.Loop.Hooks;
        var first = hooks.Next;
        MarkActive(active, hooks);
        if (active)
            hooks.SwitchOn(first);
        else
            hooks.SwitchOff(first);
    }

    void MarkActive(bool active, HookCalls hooks)
    {
        IsActive = active;
        hooks.Add(_components);
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i].Object.MayBeActive)
                children[i].Object.MarkActive(active, hooks);
    }

    void CollectTree(HookCalls hooks)
    {
        IsEnding = true;
        hooks.Add(_components);
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Object.CollectTree(hooks);
    }

    void EndTree()
    {
        IsDestroyed = true;
        // The last hooks may have added something; it never ran.
        for (var i = _components.Count - 1; i >= 0; i = Math.Min(i, _components.Count) - 1)
            _components[i].DestroyNow();
        var children = Transform.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Object.EndTree();
    }
}
