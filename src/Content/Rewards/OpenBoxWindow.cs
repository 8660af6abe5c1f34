using Game;

namespace Content;

/// <summary>Boxes that open one after the other, with the place that was won above them if they are a prize.</summary>
sealed class OpenBoxWindow : IBundleAuthor
{
    /// <summary>From the plainest to the best, as chests look everywhere.</summary>
    static readonly string[] s_chests = ["chest-wood", "chest-blue", "chest-gold", "chest-purple"];

    public void Pack(Package package)
    {
        var window = WindowFrame.Page("openBoxView");
        window.AddBackdrop();
        SceneObject[] ranks = [AddRank("medal-gold", "First place!", Paint.Gold), AddRank("medal-silver", "Second place!", Paint.Blue), AddRank("medal-bronze", "Third place!", Paint.Red)];
        UIOpenBox[] boxes = [.. s_chests.Select(chest => window.AddOpeningBox(chest))];
        window.Add<OpenBoxView>(view => (view._rankTitles, view._boxes) = (ranks, boxes));
        package.Bundle("Weekly").AddTemplate("openBoxView", window);

        SceneObject AddRank(string medal, string words, Paint paint)
        {
            var title = window.AddFree(medal, RectTransform.At(0, 400, 600, 118));
            title.SetActive(false);
            title.AddRibbon(words, paint);
            title.AddSpot(-232, 44).AddPicture(medal, 150);
            return title;
        }
    }
}
