namespace Content;

/// <summary>The play table and the screws that lie on it.</summary>
sealed class TableBundle : IBundleAuthor
{
    public void Pack(Package package)
    {
        package.Bundle("Level").Add("Desktop", Art.Once(TableTemplate.Make));
        var prop = package.Bundle("Prop");
        for (var color = 1; color <= ScrewTemplates.ColorCount; color++)
            prop.Add(ScrewTemplates.SkinName(color), ScrewTemplates.Skin(color));
    }
}
