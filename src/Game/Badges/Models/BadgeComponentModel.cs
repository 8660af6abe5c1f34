namespace Game;

/// <summary>
/// What a feature says of one part of its badge. It finds the part by its kind, and may outlive the badge's view: then
/// nobody hears it.
/// </summary>
public abstract class BadgeComponentModel;
