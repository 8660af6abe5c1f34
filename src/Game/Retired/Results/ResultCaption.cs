namespace Game;

/// <summary>Greets players after a level with a few words and their picture, each time with the next ones.</summary>
public sealed class ResultCaption : Component
{
    [Authored] internal Text _words = null!;
    [Authored] internal string[] _captions = [];

    /// <summary>One for each caption.</summary>
    [Authored] internal SceneObject[] _pictures = [];

    /// <param name="turn">How many were shown before.</param>
    public void Show(int turn)
    {
        var shown = turn % _captions.Length;
        _words.Value = _captions[shown];
        for (var i = 0; i < _pictures.Length; i++)
            _pictures[i].SetActive(i == shown);
    }
}
