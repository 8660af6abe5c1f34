namespace Content;

/// <summary>Every sound under the name by which the game plays it, and the object that plays one.</summary>
sealed class AudioBundle : IBundleAuthor
{
    public void Pack(Package package)
    {
        var bundle = package.Bundle("Audio");
        foreach (var name in Sounds.All.Names)
            bundle.Add(name, Art.Clip(name));
        var player = SceneObject.Dormant("soundEffect");
        player.Add<AudioSource>();
        bundle.AddTemplate("soundEffect", player);
    }
}
