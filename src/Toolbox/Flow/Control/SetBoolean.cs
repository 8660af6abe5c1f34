/*
 * Copies one flag into another, turned round if wanted, and ends at once.
 */
namespace Toolbox;

[Operation("Flowchart/SetBoolean")]
public sealed class SetBoolean : StepOperation
{
    public BoolParameter Parameter = new();

    /// <summary>The value that is taken over.</summary>
    public BoolParameter Reference = new();

    public bool IsReverse;

    public override string Intro => "设置布尔参数";

    protected override void OnInit()
    {
        Parameter.Bind(Flowchart);
        Reference.Bind(Flowchart);
    }

    protected override void OnBegin()
    {
        // Unequal flags give true: a set Reference with IsReverse yields false, an unset one true.
        Parameter.SetValue(Reference.GetValue() != IsReverse);
        End(false);
    }
}
