namespace Runtime;

/// <summary>What the player does that hides a hint. The last three don't count over the interface.</summary>
public enum ETutorialHideType { None, MouseDown, MouseUp, MouseMoved, MouseDownFilterUI, MouseUpFilterUI, MouseMovedFilterUI }
