/*
 * Writes a message to the journal with Name in front, at the level that LogType picks, and ends at
 * once.
 */
namespace Toolbox;

[Operation("Debug/Log")]
public sealed class DebugLog : StepOperation
{
    public enum ELogType { Info, Warning, Error }

    public ELogType LogType;
    public StringParameter LogMessage = new();

    public override string Intro => "打印控制台日志";

    protected override void OnInit() => LogMessage.Bind(Flowchart);

    protected override void OnBegin()
    {
        // A null message leaves just the name and the colon.
        var text = $"{Name}: {LogMessage.GetValue()}";
        switch (LogType)
        {
            case ELogType.Warning:
                Journal.Warn(text, Flowchart);
                break;
            case ELogType.Error:
                Journal.Error(text, Flowchart);
                break;
            // Takes Info, and also a number that the enum doesn't define.
            default:
                Journal.Info(text, Flowchart);
                break;
        }
        End(false);
    }
}
