using System.Reflection;

namespace Toolbox;

/// <summary>Asks a method or property for a yes or no, or waits until it says yes. Without one it never ends.</summary>
[Operation("Flowchart/IfCondition")]
public sealed class IfCondition : NamedCall<Func<bool>>
{
    /// <summary>The method; of a property its getter, like "get_IsOpen".</summary>
    public string Condition = "";

    public bool IsReverse;

    /// <summary>Whether it waits for a yes.</summary>
    public bool IsLoop;

    [NonSerialized] Func<bool>? _ask;

    public override string Intro => "检查条件";
    public override bool Branch => true;

    private protected override (string Kind, string Refused) Words => ("Condition", "filter condition");

    protected override void OnBegin() => _ask = Resolve(Condition);

    protected override void OnUpdate()
    {
        if (_ask == null)
            return;
        var isTrue = _ask() != IsReverse;
        if (isTrue || !IsLoop)
            End(!isTrue);
    }

    private protected override string ShownName(MethodInfo method) =>
        method.IsSpecialName && method.Name.StartsWith("get_", StringComparison.Ordinal) ? method.Name["get_".Length..] : method.Name;
}
