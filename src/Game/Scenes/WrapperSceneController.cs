using Autofac;

namespace Game;

/// <summary>Puts the services of its scene above those of all scenes that come later.</summary>
public sealed class WrapperSceneController : Component
{
    public void Construct(ILifetimeScope services) => ServiceScopes.Current.Parent = services;
}
