namespace Toolbox;

/// <summary>Whether paper is bent up and carried on straight, or rolled up.</summary>
public enum EScrollMode { Tear, Scroll }
