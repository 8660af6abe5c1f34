/*
 * Gives GuideMediator a view type without members of its own.
 */
using Runtime;

namespace Game;

public sealed class GuideView : GameView;
