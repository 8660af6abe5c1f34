/*
 * Ties a whole number to a parameter's IntegerValue; without a parameter it reads 0 and drops
 * writes.
 */
namespace Toolbox;

public sealed class IntParameter : BindParameter<int>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.Integer;

    protected override int GetParameterValue() => _parameter?.IntegerValue ?? 0;
    protected override void SetParameterValue(int value) => _parameter?.IntegerValue = value;
}
