using System.Reflection;
using Autofac;
using Autofac.Builder;

namespace Game;

/// <summary>The ways in which installers bind: one instance for each scope.</summary>
static class Bindings
{
    public static IRegistrationBuilder<T, SimpleActivatorData, SingleRegistrationStyle> Single<T>(this ContainerBuilder services)
        where T : notnull => services.Register(Make<T>).SingleInstance();

    /// <summary>Made with the scope: it acts by itself, on what it listens to. One that fails leaves the others alone.</summary>
    public static void Eager<T>(this ContainerBuilder services) where T : notnull
    {
        services.Single<T>();
        services.RegisterBuildCallback(scope => App.Current.Journal.Guard(() => scope.Resolve<T>()));
    }

    // The container itself would compile code for every class that it knows, also for those that nobody asks for.
    static T Make<T>(IComponentContext scope) where T : notnull
    {
        var constructor = typeof(T).GetConstructors().Single();
        var services = constructor.GetParameters().Select(parameter => scope.Resolve(parameter.ParameterType)).ToArray();
        return (T)constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, services, null);
    }
}
