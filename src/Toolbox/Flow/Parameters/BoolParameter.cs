/*
 * Ties a flag to a parameter's BooleanValue; without a parameter it reads false and drops writes.
 */
namespace Toolbox;

public sealed class BoolParameter : BindParameter<bool>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.Boolean;

    protected override bool GetParameterValue() => _parameter?.BooleanValue ?? false;
    protected override void SetParameterValue(bool value) => _parameter?.BooleanValue = value;
}
