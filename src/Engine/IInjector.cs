using System.Reflection;

namespace Engine;

/// <summary>Gives components the services that their method Construct asks for.</summary>
public interface IInjector
{
    void Inject(Component component, MethodInfo construct);
}
