namespace Content;

/// <summary>The popups of the season pass.</summary>
sealed class PassPopups : IBundleAuthor
{
    public void Pack(Package package) => package.AddBonusPopup("pass-default");
}
