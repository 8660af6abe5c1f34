namespace Toolbox;

/// <summary>The ways in which the knob of a joystick moves.</summary>
public enum JoystickDir { Horizontal, Vertical, Both }
