namespace Toolbox;

/// <summary>The page over the running game, which never moves.</summary>
public class UIGame : UIPage
{
    public override void Initialise() { }
    public override void PlayShowAnimation() { }
    public override void PlayHideAnimation() { }
    public override void Unload() { }
}
