namespace Runtime;

public enum UIAddMode
{
    /// <summary>Takes the place of the uppermost window of its layer.</summary>
    Replace,

    /// <summary>Lies over the others. When it closes, the one below is told that it is seen again.</summary>
    Stack,
}
