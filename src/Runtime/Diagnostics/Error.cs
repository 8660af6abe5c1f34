namespace Runtime;

/// <summary>What went wrong: where (<see cref="ErrorDomain"/>), what (<see cref="ErrorCode"/>), and the platform's own number for it.</summary>
public sealed record Error
{
    public int Domain { get; init; }
    public int Code { get; init; }
    public int NativeCode { get; init; }
    public string Description { get; init; } = "";
}
