namespace Game;

/// <summary>The tabs of the lobby, from left to right.</summary>
public enum ENavigationBarButtonId { Challenges = 0, Home = 1, Shop = 2 }
