using Runtime;

namespace Kit;

/// <summary>A short message of the kit to the player, on the game's own label.</summary>
public static class TextTooltip
{
    const float Seconds = 2f;

    /// <summary>Does nothing while there is a message already.</summary>
    public static void Show(string text) => App.Current.State<Toasts>().Show(text, Seconds);
}
