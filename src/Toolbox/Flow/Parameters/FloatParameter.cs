/*
 * Ties a number to a parameter's FloatValue; without a parameter it reads 0 and drops writes.
 */
namespace Toolbox;

public sealed class FloatParameter : BindParameter<float>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.Float;

    protected override float GetParameterValue() => _parameter?.FloatValue ?? 0f;
    protected override void SetParameterValue(float value) => _parameter?.FloatValue = value;
}
