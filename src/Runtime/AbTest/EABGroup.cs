namespace Runtime;

/// <summary>The groups of players that a test compares; A is the one for which nothing is changed.</summary>
[Flags]
public enum EABGroup
{
    None = 0,
    A = 1 << 0,
    B = 1 << 1,
    C = 1 << 2,
    D = 1 << 3,
    E = 1 << 4,
    F = 1 << 5,
    G = 1 << 6,
    H = 1 << 7,
    I = 1 << 8,
    J = 1 << 9,
    K = 1 << 10,
    L = 1 << 11,
    M = 1 << 12,
    N = 1 << 13,
    Everythings = (1 << 14) - 1,
}
