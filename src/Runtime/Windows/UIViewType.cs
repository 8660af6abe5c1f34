namespace Runtime;

/// <summary>What a window is to the player. How it behaves is told by its layer and its modes.</summary>
public enum UIViewType { FullView, Window, Fix, Alter, Tip }
