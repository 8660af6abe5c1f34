using Toolbox;

namespace Tests;

/// <summary>An operation that lasts so many updates, and writes down when it begins and ends.</summary>
sealed class Job : StepOperation
{
    public int Updates;
    public bool Asks;
    public bool Breaks;

    [NonSerialized] int _left;

    public List<string> Diary { get; init; } = [];
    public override bool Branch => Asks;

    protected override void OnBegin()
    {
        Diary.Add(Name);
        _left = Updates;
        if (_left == 0)
            End(Breaks);
    }

    protected override void OnUpdate()
    {
        if (_left-- == 0)
            End(Breaks);
    }

    protected override void OnEnd() => Diary.Add($"/{Name}");
    protected override void OnSkip() => Diary.Add($"-{Name}");
}
