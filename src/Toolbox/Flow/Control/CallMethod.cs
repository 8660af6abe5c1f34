/*
 * Looks up a public void method without arguments by its name, calls it once and ends. Resolve
 * logs the reason when it gives null.
 */
using System.Reflection;

namespace Toolbox;

/// <summary>Calls a method that gives nothing back. Without one it never ends.</summary>
[Operation("Flowchart/CallMethod")]
public sealed class CallMethod : NamedCall<Action>
{
    public string Method = "";

    public override string Intro => "调用方法";

    private protected override (string Kind, string Refused) Words => ("Method", "special method");

    protected override void OnBegin()
    {
        if (Resolve(Method) is not { } call)
            return;
        call();
        End(false);
    }

    /// <summary>
    /// Keeps out special names such as property accessors, then leaves arguments and return type to
    /// the base.
    /// </summary>
    private protected override bool CanCall(MethodInfo method) => !method.IsSpecialName && base.CanCall(method);
}
