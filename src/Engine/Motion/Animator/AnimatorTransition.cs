namespace Engine;

/// <summary>A way from one state to another.</summary>
sealed class AnimatorTransition
{
    /// <summary>Empty for a way from every state.</summary>
    public string From = "";

    public string To = "";

    /// <summary>Seconds in which the new state fades in.</summary>
    public float Fade;

    public AnimatorCondition[] When = [];
}
