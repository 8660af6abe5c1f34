namespace Runtime;

/// <summary>Tells the whole application that the runtime stands and the game may begin.</summary>
sealed class EnterGameCommand : GameCmd
{
    public override void Execute(string name, object? body, string? type) =>
        CrossCtxEvtManager.PubNoArgEvt(nameof(EnterGameCommand));
}
