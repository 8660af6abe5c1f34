namespace Game;

/// <summary>Why the lives are shown: there are none, or one is about to be lost.</summary>
public enum EPowerType { kNoPower = 1, KReducePower = 2 }
