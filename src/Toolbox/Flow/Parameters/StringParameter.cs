/*
 * Passes a string to and from the bound `_parameter`; while that is null, reads give null and
 * writes do nothing.
 */
namespace Toolbox;

public sealed class StringParameter : BindParameter<string>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.String;

    protected override string? GetParameterValue() => _parameter?.StringValue;
    protected override void SetParameterValue(string? value) => _parameter?.StringValue = value;
}
