/*
 * Passes a Vector3 to and from the bound `_parameter`; while that is null, reads give default and
 * writes do nothing.
 */
namespace Toolbox;

public sealed class Vector3Parameter : BindParameter<Vector3>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.Vector3;

    protected override Vector3 GetParameterValue() => _parameter?.Vector3Value ?? default;
    protected override void SetParameterValue(Vector3 value) => _parameter?.Vector3Value = value;
}
