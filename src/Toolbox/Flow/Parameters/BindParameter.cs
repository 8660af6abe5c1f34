namespace Toolbox;

/// <summary>A value of an operation: its own, or that of the flowchart's parameter of this name.</summary>
[BindParameter]
public abstract class BindParameter<T>
{
    public const string Unbound = "<None>";

    public string ParameterName = Unbound;

    /// <summary>Whether it is the operation's own value, whatever the name says.</summary>
    public bool IsCustomize;

    public T? CustomValue;

    [NonSerialized] private protected StepParameter? _parameter;

    public abstract StepParameter.ParameterType ParameterType { get; }

    public void Bind(StepFlowchart flowchart)
    {
        if (IsCustomize)
            _parameter = null;
        else if (ParameterName is not ("" or Unbound))
            _parameter = flowchart.GetParameter(ParameterName, ParameterType);
    }

    public T? GetValue() => IsCustomize ? CustomValue : GetParameterValue();

    /// <summary>Without a parameter it changes nothing.</summary>
    public void SetValue(T? value)
    {
        if (IsCustomize)
            CustomValue = value;
        else
            SetParameterValue(value);
    }

    protected abstract T? GetParameterValue();
    protected abstract void SetParameterValue(T? value);
}
