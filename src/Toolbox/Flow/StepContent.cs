namespace Toolbox;

/// <summary>One step of a flowchart: operations, and the wires that say which follows which.</summary>
public sealed class StepContent
{
    public string Name = "Step Name";
    public string Description = "Step Description";
    public List<StepOperation> Operations = [];
    public List<StepWired> Wireds = [];

    // Begun and not yet finished, in the order in which they were begun.
    [NonSerialized] readonly List<StepOperation> _queue = [];

    // An operation may take the flowchart back while it begins. The step then starts over by itself, and whatever was
    // about to go on in it must not.
    [NonSerialized] int _resets;

    [field: NonSerialized] public StepFlowchart Flowchart { get; private set; } = null!;
    [field: NonSerialized] public bool IsBegan { get; private set; }
    [field: NonSerialized] public bool IsCompleted { get; private set; }

    /// <summary>The operation that was begun last.</summary>
    [field: NonSerialized] public StepOperation? OperationCur { get; private set; }

    // A tool may leave a place empty; the wires go by the places.
    IEnumerable<StepOperation> Present => Operations.Where(static operation => operation != null);

    public int GetPlayingIndex() => Operations.Count - _queue.Count - 1;

    public void Init(StepFlowchart flowchart)
    {
        Flowchart = flowchart;
        foreach (var operation in Present)
            operation.Init(flowchart);
    }

    public void Begin()
    {
        if (IsBegan)
            return;
        IsBegan = true;
        for (var i = 0; i < Operations.Count; i++)
            Operations[i]?.Index = i;
        foreach (var operation in Present)
            operation.Active();
        _queue.Clear();
        AddNextToQueue(StepWired.Entry, EWiredOption.kNormal);
    }

    public void Update()
    {
        if (!IsBegan || IsCompleted)
            return;
        var resets = _resets;
        // What follows a finished operation joins the end of the queue, and has its turn in the same round.
        for (var i = 0; i < _queue.Count;)
        {
            var operation = _queue[i];
            operation.Update();
            if (!operation.IsCompleted)
            {
                i++;
            }
            else if (!IsCompleted && _resets == resets)
            {
                _queue.RemoveAt(i);
                Follow(operation);
            }
            if (IsCompleted || _resets != resets)
                return;
        }
        if (_queue.Count == 0)
            End(false);
    }

    /// <summary>Ends it with all that still runs in it.</summary>
    public void End(bool broken)
    {
        if (!IsBegan || IsCompleted)
            return;
        foreach (var operation in Present)
            operation.End(broken);
        IsCompleted = true;
    }

    /// <summary>Ends it, and tells the operations that will never begin.</summary>
    public void Skip(bool broken)
    {
        End(broken);
        foreach (var operation in Present)
            operation.Skip();
    }

    /// <summary>Makes it ready to begin again.</summary>
    public void Reset()
    {
        End(false);
        foreach (var operation in Present)
            operation.Reset();
        _queue.Clear();
        _resets++;
        IsBegan = IsCompleted = false;
    }

    /// <summary>Begins the operations to which the wires of this kind lead.</summary>
    public void AddNextToQueue(int left, EWiredOption option)
    {
        if (!IsBegan || IsCompleted)
            return;
        var resets = _resets;
        foreach (var wire in Wireds)
        {
            if (wire.Left != left || wire.Option != option || Operations[wire.Right] is not { IsBegan: false } operation)
                continue;
            operation.Begin();
            OperationCur = operation;
            if (_resets != resets)
                return;
            _queue.Add(operation);
        }
    }

    void Follow(StepOperation operation)
    {
        var (resets, isBroken) = (_resets, operation.IsBroken);
        if (operation.Branch)
            AddNextToQueue(operation.Index, isBroken ? EWiredOption.kFalse : EWiredOption.kTrue);
        if (!isBroken && _resets == resets)
            AddNextToQueue(operation.Index, EWiredOption.kNormal);
    }
}
