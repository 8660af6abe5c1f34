namespace Kit;

public enum EViewStatus { None, InProcess, Created, Destroyed, CreationFailed, DestructionFailed }

public enum EViewRequest { None, Show, Hide }

/// <summary>How far a view is that somebody else makes and takes away, and what is left to ask for.</summary>
public sealed class QvoViewStatusHolder<T> where T : EngineObject
{
    public EViewStatus Status;
    public Transform? Parent;
    public T? View;

    /// <summary>One that was never there isn't destroyed.</summary>
    public bool ParentOrViewDestroyed => Parent is { IsDestroyed: true } || View is { IsDestroyed: true };

    public EViewRequest GetRequestType(bool isExpectedToShow) => Status switch
    {
        EViewStatus.InProcess => EViewRequest.None,
        EViewStatus.Created when isExpectedToShow => ParentOrViewDestroyed ? EViewRequest.Show : EViewRequest.None,
        EViewStatus.DestructionFailed when isExpectedToShow => EViewRequest.None,
        EViewStatus.Created or EViewStatus.DestructionFailed => EViewRequest.Hide,
        _ => isExpectedToShow ? EViewRequest.Show : EViewRequest.None,
    };
}
