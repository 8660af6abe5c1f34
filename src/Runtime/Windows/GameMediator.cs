namespace Runtime;

/// <summary>
/// Drives a window. Each time a window is built it gets a new mediator, whose hooks come in this order:
/// <see cref="InitData"/>, <see cref="BindUIData"/>, <see cref="BindUIEvent"/>, <see cref="WinFocus"/>, <see cref="OnFocus"/>,
/// <see cref="Start"/>, <see cref="OpenAniEnd"/>, and at the end <see cref="WinClose"/>, <see cref="OnBlur"/> and OnRemove.
/// </summary>
public abstract class GameMediator : Mediator
{
    private protected GameMediator() => MediatorName = GetType().Name;

    internal UIInfo Info { get; private set; } = null!;

    /// <summary>Whether <see cref="Update"/>, <see cref="FixedUpdate"/> and <see cref="LateUpdate"/> are called.</summary>
    public virtual bool IsOpenUpdate => false;

    /// <summary>It asked to be closed before it was up.</summary>
    internal bool IsUnwanted { get; private set; }

    /// <summary>Closes the window; one that is still being built closes before it is seen.</summary>
    protected void Close()
    {
        var window = UIManager.Instance.Find(Info);
        // Whoever closes late must not take the next window of its kind along.
        if (window != null && window.Mediator != this)
            return;
        IsUnwanted = window == null;
        UIManager.Instance.CloseUI(Info);
    }

    protected internal virtual void InitData() { }
    protected internal virtual void BindUIData() { }
    protected internal virtual void BindUIEvent() { }

    /// <summary>Once, before the window's first frame.</summary>
    protected internal virtual void Start() { }

    protected internal virtual void Update() { }
    protected internal virtual void FixedUpdate() { }
    protected internal virtual void LateUpdate() { }

    /// <summary>The opening motion of a window that has one is over.</summary>
    protected internal virtual void OpenAniEnd() { }

    /// <summary>The window is shown, or seen again after the one above it has closed.</summary>
    protected internal virtual void WinFocus() { }

    protected internal virtual void WinClose() { }

    /// <summary>The window is now the uppermost one.</summary>
    protected internal virtual void OnFocus() { }
    protected internal virtual void OnBlur() { }

    public sealed override void OnRegister()
    {
        InitData();
        BindUIData();
        BindUIEvent();
    }

    internal virtual void Attach(UIInfo info, SceneObject window, object? data) => (Info, ViewComponent) = (info, window);

    /// <summary>Lets those go on who have waited for the end of the window.</summary>
    internal abstract void TellClosed();
}

/// <summary>Drives a window whose parts <typeparamref name="TView"/> knows.</summary>
public abstract class GameMediator<TView> : GameMediator where TView : GameView, new()
{
    public TView View { get; private set; } = null!;

    /// <summary>Shows a window. One that stands open already isn't opened again; all who asked are called back when it closes.</summary>
    /// <param name="closed">Called at once when the window can't open.</param>
    /// <param name="data">For the view of a new window.</param>
    protected static void Open(UIInfo window, Action? closed, object? data = null)
    {
        if (!window.IsOpen)
            UIManager.Instance.ShowUI(window, data: data);
        if (window.UIObj?.Get<TView>() is { } view)
            view.Closed += closed;
        else
            closed?.Invoke();
    }

    internal override void Attach(UIInfo info, SceneObject window, object? data)
    {
        base.Attach(info, window, data);
        View = window.GetOrAdd<TView>();
        View.Data = data;
    }

    internal override void TellClosed()
    {
        var closed = View.Closed;
        View.Closed = null;
        App.Current.Journal.Tell(closed, static next => next());
    }
}
