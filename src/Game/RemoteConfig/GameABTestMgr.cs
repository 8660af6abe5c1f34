using Runtime;

namespace Game;

/// <summary>The variants of this game.</summary>
public sealed class GameABTestMgr : QRVABTestMgr<EGameOption>
{
    /// <summary>Off for everybody while there is no test.</summary>
    public static bool IsOn(EGameOption option) => Instance?.IsGameOptionOn(option) ?? false;
}
