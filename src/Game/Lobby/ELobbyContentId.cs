namespace Game;

/// <summary>What the lobby shows.</summary>
public enum ELobbyContentId { Challenges = 0, Home = 1, Shop = 2 }
