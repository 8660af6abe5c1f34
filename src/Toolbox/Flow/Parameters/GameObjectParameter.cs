namespace Toolbox;

public sealed class GameObjectParameter : BindParameter<SceneObject>
{
    public override StepParameter.ParameterType ParameterType => StepParameter.ParameterType.GameObject;

    /// <summary>The object, unless it has been destroyed.</summary>
    internal SceneObject? Present => GetValue().OrNull();

    /// <summary>The object, for an operation that can't do without it.</summary>
    internal SceneObject Required => Present ?? throw new InvalidOperationException("There is no object to work on.");

    /// <summary>An object that stands in the template.</summary>
    public static implicit operator GameObjectParameter(SceneObject value) => new() { IsCustomize = true, CustomValue = value };

    protected override SceneObject? GetParameterValue() => _parameter?.GameObjectValue;
    protected override void SetParameterValue(SceneObject? value) => _parameter?.GameObjectValue = value;
}
