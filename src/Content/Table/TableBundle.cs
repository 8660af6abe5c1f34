namespace Content;

/// <summary>The play table and the screws that lie on it.</summary>
sealed class TableBundle : IBundleAuthor
{
    public void Pack(Package package)
    {
        package.Bundle("Level").Add("Desktop", Art.Once(TableTemplate.Make));
        var prop = package.Bundle("Prop");
        for (var colour = 1; colour <= ScrewTemplates.ColourCount; colour++)
            prop.Add(ScrewTemplates.SkinName(colour), ScrewTemplates.Skin(colour));
    }
}
