using Runtime;

namespace Toolbox;

/// <summary>Publishes a text to everyone in the application who listens for the message.</summary>
[Operation("Flowchart/SendMessage")]
public sealed class SendMessage : StepOperation
{
    public StringParameter Message = new();
    public StringParameter Content = new();

    public override string Intro => "发送消息";

    protected override void OnInit()
    {
        Message.Bind(Flowchart);
        Content.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        if (Message.GetValue() is { Length: > 0 } message)
            CrossCtxEvtManager.PubEvt(message, Content.GetValue());
        End(false);
    }
}
