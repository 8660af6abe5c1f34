namespace Toolbox;

/// <summary>
/// Something that a step does, at once or over some frames, until it calls <see cref="End"/>. A broken end stops the way
/// that leads on from here; from a <see cref="Branch"/> it is the answer no.
/// </summary>
public abstract class StepOperation
{
    public string Name = "Operation Name";

    [field: NonSerialized] public StepFlowchart Flowchart { get; private set; } = null!;

    /// <summary>Its place in the step.</summary>
    [field: NonSerialized] public int Index { get; internal set; }

    [field: NonSerialized] public bool IsActived { get; private set; }
    [field: NonSerialized] public bool IsBegan { get; private set; }
    [field: NonSerialized] public bool IsBroken { get; private set; }
    [field: NonSerialized] public bool IsCompleted { get; private set; }

    /// <summary>What it does, in a few words.</summary>
    public virtual string Intro => "Operation Introduction";

    /// <summary>Whether it asks something, and its outcome chooses between two ways.</summary>
    public virtual bool Branch => false;

    /// <summary>Once, before the flowchart begins: the place to bind parameters.</summary>
    protected virtual void OnInit() { }

    /// <summary>Once, when its step begins for the first time.</summary>
    protected virtual void OnActive() { }

    protected virtual void OnBegin() { }
    protected virtual void OnUpdate() { }

    /// <summary>It has ended, by itself or with its step.</summary>
    protected virtual void OnEnd() { }

    /// <summary>Its step was left before it had begun.</summary>
    protected virtual void OnSkip() { }

    protected virtual void OnReset() { }

    public void Init(StepFlowchart flowchart)
    {
        Flowchart = flowchart;
        OnInit();
    }

    public void Active()
    {
        if (IsActived)
            return;
        IsActived = true;
        Call(static operation => operation.OnActive());
    }

    public void Begin()
    {
        if (IsBegan)
            return;
        IsBegan = true;
        Call(static operation => operation.OnBegin());
    }

    public void Update()
    {
        if (IsBegan && !IsCompleted)
            Call(static operation => operation.OnUpdate());
    }

    public void End(bool broken)
    {
        if (!IsBegan || IsCompleted)
            return;
        IsBroken = broken;
        IsCompleted = true;
        Call(static operation => operation.OnEnd());
    }

    public void Skip()
    {
        if (!IsCompleted)
            Call(static operation => operation.OnSkip());
    }

    public void Reset()
    {
        if (!IsBegan)
            return;
        Call(static operation => operation.OnReset());
        IsBegan = IsBroken = IsCompleted = false;
    }

    // Whoever reads of a failure wants to know where in the flowchart it happened.
    void Call(Action<StepOperation> hook)
    {
        try
        {
            hook(this);
        }
        catch (Exception exception)
        {
            throw new InvalidOperationException($"{Flowchart.StepIndex}.{Flowchart.StepContent?.Name}:{GetType().Name} - {Intro}", exception);
        }
    }
}
