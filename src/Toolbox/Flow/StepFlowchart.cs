using Runtime;

namespace Toolbox;

/// <summary>
/// Runs steps one after another. Inside a step, wires lead from operation to operation, several may run at once, and the
/// step is over when none runs any more.
/// <code>
/// flow._contents =
/// [
///     new()
///     {
///         Name = "Arrive",
///         Operations = [new DOLocalMove { Target = ball, MoveValue = new(0, 3, 0) }, new WaitSeconds(), new SetActive { Target = hint }],
///         Wireds = [new(StepWired.Entry, 0), new(StepWired.Entry, 1), new(1, 2)],
///     },
/// ];
/// </code>
/// </summary>
public sealed partial class StepFlowchart : Component
{
    // Steps that end at once follow each other in the same frame; a circle of them would never let it end.
    const int LongestChain = 100;

    [Authored] internal bool _isAutoStartUp;
    [Authored] internal List<StepParameter> _parameters = [];
    [Authored] internal List<StepContent> _contents = [];

    // What is selected where flowcharts are built; they run without it.
    [Authored] internal int _editorStepIndex = -1;
    [Authored] internal int _editorOperationIndex = -1;

    bool _init;
    int _chained;

    /// <summary>Whether it begins by itself, in its first frame.</summary>
    public bool IsAutoStartUp { get => _isAutoStartUp; set => _isAutoStartUp = value; }

    public IReadOnlyList<StepContent> Contents => _contents;
    public int EditorStepIndex { get => _editorStepIndex; set => _editorStepIndex = value; }
    public int EditorOperationIndex { get => _editorOperationIndex; set => _editorOperationIndex = value; }

    public int StepIndex { get; set; }

    /// <summary>The step that runs.</summary>
    public StepContent? StepContent { get; set; }

    public bool IsBegan { get; set; }
    public bool IsCompleted { get; set; }

    /// <summary>While it is set, nothing advances. What operations have started elsewhere, like motions, goes on.</summary>
    public bool Pause { get; set; }

    /// <summary>Starts with the first step; once only.</summary>
    public void Begin()
    {
        if (IsBegan)
            return;
        Init();
        IsBegan = true;
        StepIndex = 0;
        Next(false);
    }

    /// <summary>Ends it, and skips every step that is left.</summary>
    public void End(bool broken)
    {
        if (!IsBegan || IsCompleted)
            return;
        for (StepContent = StepAt(StepIndex); StepContent != null; StepContent = StepAt(++StepIndex))
            StepContent.Skip(broken);
        IsCompleted = true;
        Log.Info("步骤流程：所有步骤已完成 ");
    }

    /// <summary>Starts the running step again, or with a higher count one of those before it.</summary>
    public void Back(int count)
    {
        if (!IsBegan || IsCompleted || count < 1)
            return;
        StepContent?.Reset();
        for (; count > 1 && StepIndex > 0; count--)
        {
            StepContent = _contents[--StepIndex];
            StepContent.Reset();
        }
        Next(false);
    }

    /// <summary>Leaves out so many steps, the running one first.</summary>
    public void Skip(int count)
    {
        if (!IsBegan || IsCompleted || count < 1)
            return;
        for (; count > 0 && StepContent != null; count--)
        {
            StepContent.Skip(false);
            StepContent = StepAt(++StepIndex);
        }
        Next(false);
    }

    /// <summary>Prepares all steps, once.</summary>
    public void Init()
    {
        if (_init)
            return;
        _init = true;
        foreach (var step in _contents)
            step.Init(this);
    }

    /// <summary>Begins the step at the index, or the one behind it.</summary>
    public void Next(bool isMoveIndex)
    {
        StepContent?.End(false);
        StepContent = null;
        if (isMoveIndex)
            StepIndex++;
        if (StepIndex >= _contents.Count)
            End(false);
        else
            Enter(_contents[StepIndex]);
    }

    /// <summary>Advances the running step, and goes on to the next when it is over.</summary>
    public void Excute()
    {
        if (Pause || StepContent == null)
            return;
        StepContent.Update();
        // An operation may have moved on to another step.
        if (!Pause && StepContent is { IsCompleted: true })
            Next(true);
    }

    protected override void OnFirstFrame()
    {
        if (_isAutoStartUp)
            Begin();
    }

    protected override void OnFrame()
    {
        if (!IsBegan || IsCompleted || Pause)
            return;
        if (StepContent is { IsBegan: false })
            Next(false);
        else
            Excute();
    }

    // What runs may hold on to others: a message that it waits for, or the camera.
    protected override void OnDestroyed() => StepContent?.End(true);

    void Enter(StepContent step)
    {
        StepContent = step;
        // At the end of so long a chain, it begins in the next frame.
        if (_chained == LongestChain)
            return;
        _chained++;
        try
        {
            step.Begin();
            Excute();
        }
        finally
        {
            _chained--;
        }
    }

    StepContent? StepAt(int index) => index < _contents.Count ? _contents[index] : null;
}
