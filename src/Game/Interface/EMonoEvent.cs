namespace Game;

/// <summary>The moments of a component's life that can start something.</summary>
public enum EMonoEvent { Enable, Start }
