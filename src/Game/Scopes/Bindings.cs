using Autofac;
using Autofac.Builder;

namespace Game;

/// <summary>The ways in which installers bind: one instance for each scope.</summary>
static class Bindings
{
    public static IRegistrationBuilder<T, ConcreteReflectionActivatorData, SingleRegistrationStyle> Single<T>(this ContainerBuilder services)
        where T : notnull => services.RegisterType<T>().SingleInstance();

    /// <summary>Made with the scope: it acts by itself, on what it listens to. One that fails leaves the others alone.</summary>
    public static void Eager<T>(this ContainerBuilder services) where T : notnull
    {
        services.Single<T>();
        services.RegisterBuildCallback(scope => App.Current.Journal.Guard(() => scope.Resolve<T>()));
    }
}
