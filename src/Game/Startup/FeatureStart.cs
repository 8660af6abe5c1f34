using Autofac;

namespace Game;

/// <summary>A feature that begins with the game.</summary>
sealed record FeatureStart(string Name, Action<ILifetimeScope> Begin);
