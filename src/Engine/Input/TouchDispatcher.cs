namespace Engine;

/// <summary>
/// Brings touches to the uppermost part of the interface below them. What that doesn't handle goes to the next
/// handler above it in the tree.
/// </summary>
public sealed class TouchDispatcher
{
    /// <summary>How far a finger may slip and still click, as a share of the screen's height.</summary>
    const float Slip = 0.01f;

    /// <summary>The second half of a double click comes sooner after the first one.</summary>
    const double DoubleClickSeconds = 0.25;

    /// <summary>Whoever still clicks after this means what they see.</summary>
    const double LongestHaste = 1;

    readonly List<Pointer> _pointers = [];
    readonly List<WorldTouches> _worlds = [];
    readonly List<SceneObject> _path = [];
    readonly Pointer _mouse = new(Touch.Mouse);
    bool _isEnabled = true;
    SceneObject? _lastClicked;
    Vector2 _lastClickPlace;
    double _lastClickTime = double.NegativeInfinity;
    double _hasteEnd = double.NegativeInfinity;
    bool _isRestOfDoubleClick;

    public TouchDispatcher()
    {
        Input = Input.Current;
        App.Current.Loop.Add(Phase.Begin, Dispatch);
    }

    public static TouchDispatcher Current => App.Current.State<TouchDispatcher>();

    /// <summary>Off, nothing hears of touches; those under way end without a click.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            if (_isEnabled == value)
                return;
            _isEnabled = value;
            if (!value)
                CancelAll();
        }
    }

    public SceneObject? Selected { get; private set; }

    /// <summary>Whether the mouse, or the first finger, is over a part of the interface that catches touches, or has just clicked one away.</summary>
    public bool IsOverInterface => _isRestOfDoubleClick && Input.Touches.Count > 0 || IsInterfaceAt(Input.Position);

    Input Input { get; }

    public bool IsInterfaceAt(Vector2 position) => _isEnabled && FindInterface(position, out _) != null;

    /// <summary>Whether a touch in its middle would come to this part of the interface. If not, something lies over it, or nobody sees it.</summary>
    public static bool IsReachable(RectTransform part)
    {
        if (!part.Object.IsActive || part.Canvas?.TouchCamera is not { } camera)
            return false;
        var middle = camera.WorldToScreen(part.Point(new(part.Rect.Center, 0f)));
        return FindInterface(new(middle.X, middle.Y), out _) is { } hit && hit.Transform.IsBelow(part);
    }

    public void Select(SceneObject? item)
    {
        if (item == Selected)
            return;
        var old = Selected;
        Selected = item;
        if (old.Exists())
            Tell<ISelectable>(old, null!, static (handler, _) => handler.OnDeselect());
        // Whoever was told may have selected something else.
        if (item != null && item == Selected)
            Tell<ISelectable>(item, null!, static (handler, _) => handler.OnSelect());
    }

    /// <summary>Ends all touches under way without a click.</summary>
    public void CancelAll()
    {
        while (_pointers.Count > 0)
        {
            var pointer = _pointers[^1];
            _pointers.Remove(pointer);
            (pointer.IsClick, pointer.Hit) = (false, null);
            End(pointer);
        }
    }

    /// <summary>Hands what something heard on to the next handler above it in the tree, if there is one.</summary>
    public static void PassOn<T>(Transform from, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        if (HandlerAbove<T>(from.Parent?.Object) is { } handler)
            Tell(handler, pointer, call);
    }

    internal void Add(WorldTouches world) => _worlds.Add(world);
    internal void Remove(WorldTouches world) => _worlds.Remove(world);

    void Dispatch()
    {
        if (!_isEnabled)
            return;
        var touches = Input.Touches;
        for (var i = 0; i < touches.Count && _isEnabled; i++)
            if (!touches[i].IsPretended)
                Follow(touches[i]);
        // Also when the mouse rests and what lay below it is gone.
        if (touches.Count == 0 && (Input.Delta != Vector2.Zero || _mouse.Hit is { IsActive: false }))
            Hover(_mouse, Input.Position);
        if (Input.WheelSteps != 0 && HandlerAlong<IWheelable>(FindInterface(Input.Position, out _), Vector2.UnitY) is { } wheelable)
            Tell<IWheelable>(wheelable, null!, static (handler, _) => handler.OnWheel(Input.Current.WheelSteps));
    }

    void Follow(in Touch touch)
    {
        if (touch.Phase == TouchPhase.Began)
        {
            Begin(touch);
            return;
        }
        if (Find(touch.Id) is not { } pointer)
        {
            // A third click that follows as fast belongs to the same haste.
            if (_isRestOfDoubleClick && touch.Phase == TouchPhase.Ended)
                _lastClickTime = App.Current.Clock.RealNow;
            return;
        }
        (pointer.Position, pointer.Delta) = (touch.Position, touch.Delta);
        if (touch.Delta != Vector2.Zero)
            Move(pointer);
        if (touch.Phase != TouchPhase.Ended)
            return;
        // What lay below it may have gone since it last moved.
        Hover(pointer, touch.Position);
        _pointers.Remove(pointer);
        End(pointer);
    }

    void Begin(in Touch touch)
    {
        var pointer = touch.Id == Touch.Mouse ? _mouse : new Pointer(touch.Id);
        pointer.PressPosition = touch.Position;
        (pointer.Delta, pointer.IsDragging, pointer.IsClick) = (Vector2.Zero, false, true);
        Hover(pointer, touch.Position);
        // Whoever heard that it came may have switched the touches off.
        if (!_isEnabled)
            return;
        _isRestOfDoubleClick = IsRestOfDoubleClick(pointer);
        if (_isRestOfDoubleClick)
            return;
        _pointers.Add(pointer);
        var hit = pointer.Hit;
        pointer.Clicked = HandlerAbove<IClickable>(hit);
        pointer.Dragged = HandlerAbove<IDraggable>(hit);
        pointer.Pressed = HandlerAbove<IPressable>(hit);
        // Whatever hears of the touch, from here on, may end it.
        Select(HandlerAbove<ISelectable>(hit));
        if (pointer.Dragged != null)
            Tell<IDraggable>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnTouch(pointer));
        if (pointer.Pressed != null)
            Tell<IPressable>(pointer.Pressed, pointer, static (handler, pointer) => handler.OnPress(pointer));
    }

    // A hasty player who clicks a window away twice doesn't mean what comes to light below it.
    bool IsRestOfDoubleClick(Pointer pointer) =>
        App.Current.Clock.RealNow - _lastClickTime < DoubleClickSeconds && App.Current.Clock.RealNow < _hasteEnd && IsNear(pointer.Position, _lastClickPlace)
            && _lastClicked?.Transform is RectTransform && HandlerAbove<IClickable>(pointer.Hit) != _lastClicked;

    static bool IsNear(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < App.Current.State<Picture>().ScreenSize.Y * Slip;

    void Move(Pointer pointer)
    {
        Hover(pointer, pointer.Position);
        if (pointer.Dragged is not { } dragged)
            return;
        if (!pointer.IsDragging)
        {
            if (IsNear(pointer.Position, pointer.PressPosition))
                return;
            pointer.IsDragging = true;
            pointer.Dragged = dragged = HandlerAlong<IDraggable>(dragged, pointer.Position - pointer.PressPosition) ?? dragged;
            // What drags something else away isn't a click on the thing that was pressed.
            if (pointer.Pressed != dragged)
            {
                pointer.IsClick = false;
                LetGo(pointer);
            }
            Tell<IDraggable>(dragged, pointer, static (handler, pointer) => handler.OnBeginDrag(pointer));
        }
        // Whoever heard of the beginning may have ended it all.
        if (pointer.Dragged.Exists())
            Tell<IDraggable>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnDrag(pointer));
    }

    void End(Pointer pointer)
    {
        LetGo(pointer);
        if (pointer.IsClick && pointer.Clicked.Exists() && HandlerAbove<IClickable>(pointer.Hit) == pointer.Clicked)
        {
            (_lastClicked, _lastClickPlace, _lastClickTime) = (pointer.Clicked, pointer.Position, App.Current.Clock.RealNow);
            _hasteEnd = _lastClickTime + LongestHaste;
            Tell<IClickable>(pointer.Clicked, pointer, static (handler, pointer) => handler.OnClick(pointer));
        }
        if (pointer.IsDragging && pointer.Dragged.Exists() && HandlerAbove<IDropTarget>(pointer.Hit) is { } target)
            Tell<IDropTarget>(target, pointer, static (handler, pointer) => handler.OnDrop(pointer));
        if (pointer.IsDragging && pointer.Dragged.Exists())
            Tell<IDraggable>(pointer.Dragged, pointer, static (handler, pointer) => handler.OnEndDrag(pointer));
        (pointer.IsDragging, pointer.Dragged, pointer.Clicked) = (false, null, null);
        // A finger that is gone is over nothing; the mouse stays where it is.
        if (pointer != _mouse)
            ExitAll(pointer);
    }

    static void LetGo(Pointer pointer)
    {
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        if (pressed.Exists())
            Tell<IPressable>(pressed, pointer, static (handler, pointer) => handler.OnRelease(pointer));
    }

    void Hover(Pointer pointer, Vector2 position)
    {
        pointer.Position = position;
        pointer.Hit = FindInterface(position, out var camera) ?? FindInWorld(position, out camera);
        // A drag goes on where nothing is, or where another camera looks.
        var isDown = _pointers.Contains(pointer);
        if (!isDown)
            pointer.Camera = camera;
        _path.Clear();
        for (var node = pointer.Hit?.Transform; node != null; node = node.Parent)
            _path.Add(node.Object);
        for (var i = pointer.Entered.Count - 1; i >= 0; i--)
        {
            var item = pointer.Entered[i];
            if (_path.Contains(item))
                continue;
            pointer.Entered.RemoveAt(i);
            Exit(item, pointer);
            if (HasEnded())
                return;
        }
        for (var i = 0; i < _path.Count; i++)
        {
            var item = _path[i];
            if (pointer.Entered.Contains(item))
                continue;
            pointer.Entered.Add(item);
            Tell<IHoverable>(item, pointer, static (handler, pointer) => handler.OnEnter(pointer));
            if (HasEnded())
                return;
        }
        _path.Clear();

        // Whoever heard of it may have ended all touches.
        bool HasEnded() => isDown && !_pointers.Contains(pointer);
    }

    static void ExitAll(Pointer pointer)
    {
        foreach (var item in pointer.Entered)
            Exit(item, pointer);
        pointer.Entered.Clear();
    }

    // What was hidden below the pointer hears of it too: it was told of the coming.
    static void Exit(SceneObject item, Pointer pointer)
    {
        var components = item.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is IHoverable && (components[i].IsRunning || !item.IsActive && components[i].Enabled))
                TellOne<IHoverable>(components[i], pointer, static (handler, pointer) => handler.OnExit(pointer));
    }

    Pointer? Find(int id)
    {
        for (var i = 0; i < _pointers.Count; i++)
            if (_pointers[i].Id == id)
                return _pointers[i];
        return null;
    }

    internal static SceneObject? FindInterface(Vector2 position, out Camera? camera)
    {
        var canvases = CanvasSet.Current.FromTop();
        for (var i = 0; i < canvases.Count; i++)
        {
            camera = canvases[i].TouchCamera;
            if (camera != null && canvases[i].Find(camera, position) is { } hit)
                return hit;
        }
        camera = null;
        return null;
    }

    SceneObject? FindInWorld(Vector2 position, out Camera? camera)
    {
        (camera, var found) = (null, (SceneObject?)null);
        for (var i = 0; i < _worlds.Count; i++)
            if ((camera == null || camera.Depth < _worlds[i].Camera.Depth) && _worlds[i].Find(position) is { } hit)
                (camera, found) = (_worlds[i].Camera, hit);
        return found;
    }

    static SceneObject? HandlerAbove<T>(SceneObject? item) where T : class
    {
        for (var node = item?.Transform; node != null; node = node.Parent)
        {
            var components = node.Object.Components;
            for (var i = 0; i < components.Count; i++)
                if (Hears<T>(components[i]))
                    return node.Object;
        }
        return null;
    }

    /// <summary>The next handler above that can go this way; the next one of all where none can.</summary>
    static SceneObject? HandlerAlong<T>(SceneObject? item, Vector2 way) where T : class, IDirected
    {
        var first = HandlerAbove<T>(item);
        for (var handler = first; handler != null; handler = HandlerAbove<T>(handler.Transform.Parent?.Object))
            if (Follows<T>(handler, way))
                return handler;
        return first;
    }

    static bool Follows<T>(SceneObject item, Vector2 way) where T : class, IDirected
    {
        var components = item.Components;
        for (var i = 0; i < components.Count; i++)
            if (Hears<T>(components[i]) && !((T)(object)components[i]).Follows(way))
                return false;
        return true;
    }

    static bool Hears<T>(Component component) where T : class =>
        component is T && component.IsRunning && component is not Control { TakesTouches: false };

    static void Tell<T>(SceneObject item, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        var components = item.Components;
        for (var i = 0; i < components.Count; i++)
            if (Hears<T>(components[i]))
                TellOne(components[i], pointer, call);
    }

    static void TellOne<T>(Component component, Pointer pointer, Action<T, Pointer> call) where T : class
    {
        try
        {
            call((T)(object)component, pointer);
        }
        catch (Exception exception)
        {
            Journal.Error(exception, $"{component}: {exception.Message}");
        }
    }
}
