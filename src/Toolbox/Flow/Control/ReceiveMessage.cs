/*
 * Listens for a named message from OnBegin until OnEnd, and stores its content as text when it
 * comes, which ends the step.
 */
using System.Globalization;
using Runtime;

namespace Toolbox;

/// <summary>Waits for a message, and keeps what it says.</summary>
[Operation("Flowchart/ReceiveMessage")]
public sealed class ReceiveMessage : StepOperation
{
    public StringParameter Message = new();
    public StringParameter Content = new();

    /// <summary>
    /// Kept because the parameter may change while waiting, and the listener must be removed under
    /// the name it was added with.
    /// </summary>
    [NonSerialized] string? _message;

    public override string Intro => "接收消息";

    protected override void OnInit()
    {
        Message.Bind(Flowchart);
        Content.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        _message = Message.GetValue();
        // Without a name there is nothing to wait for.
        if (string.IsNullOrEmpty(_message))
            End(false);
        else
            CrossCtxEvtManager.AddEvtListener(_message, OnMessage);
    }

    protected override void OnEnd()
    {
        if (!string.IsNullOrEmpty(_message))
            CrossCtxEvtManager.RemoveEvtListener(_message, OnMessage);
    }

    void OnMessage(object? content)
    {
        // The invariant culture writes 1.5 with a point on every machine; null stays null.
        Content.SetValue(content == null ? null : Convert.ToString(content, CultureInfo.InvariantCulture));
        End(false);
    }
}
