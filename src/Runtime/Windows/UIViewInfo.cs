namespace Runtime;

/// <summary>How a kind of window comes and goes; <see cref="UI"/> has the usual ones.</summary>
public sealed record UIViewInfo(UIViewType ViewType, UILayer Layer, UIAddMode AddMode, UICloseMode CloseMode);
