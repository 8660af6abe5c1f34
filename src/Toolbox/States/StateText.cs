namespace Toolbox;

/// <summary>Lets the words of a text change with the look.</summary>
public sealed class StateText() : StateComponent(new TextTextProperty());

public sealed class TextTextProperty : TypedStateProperty<Text, string>
{
    public override string Key => "text";
    protected override void OnApply(Text source, string value) => source.Value = value;
    protected override string OnRecord(Text source) => source.Value;
}
