/*
 * Passes a Vector2 to and from the bound `_parameter`; while that is null, reads give default and
 * writes do nothing.
 */
namespace Toolbox;

public sealed class Vector2Parameter : BindParameter<Vector2>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.Vector2;

    protected override Vector2 GetParameterValue() => _parameter?.Vector2Value ?? default;
    protected override void SetParameterValue(Vector2 value) => _parameter?.Vector2Value = value;
}
