namespace Game;

/// <summary>The break that the game offers to a player who has refused to play without adverts again and again.</summary>
public static class CoffeeMediator
{
    /// <summary>The game goes on at once: the break never opens by itself.</summary>
    public static void Show(Action? callback) => callback?.Invoke();
}
