namespace Game;

/// <summary>Why a level ended without a win.</summary>
public static class FailReasons
{
    public const string OutOfSpace = "out_of_space";
    public const string GiveUp = "give_up";
}
