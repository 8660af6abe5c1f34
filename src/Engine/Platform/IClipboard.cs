namespace Engine;

public interface IClipboard
{
    /// <summary>What the player has copied in this program.</summary>
    string Text { get; set; }

    /// <summary>What they have copied last, wherever that was. Empty when there is no text, or the program that has it doesn't answer.</summary>
    Task<string> Read() => Task.FromResult(Text);
}
