namespace Content;

/// <summary>Every sound under the name by which the game plays it.</summary>
sealed class AudioBundle : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("Audio");
        foreach (var name in Sounds.All.Names)
            bundle.Add(name, Art.Clip(name));
    }
}
