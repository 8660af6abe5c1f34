using Runtime;

namespace Game;

/// <summary>Shows how a resting finger looks through a piece. It closes when the player does so.</summary>
public sealed class GuideMediator : GameMediator<GuideView>
{
    public static readonly UIInfo s_view = UIInfo.Of<GuideMediator>("Guide", "guideView", UI.s_popWin);
}
