namespace Game;

/// <summary>What can be switched on and off for the whole game.</summary>
public enum SwitchState { LOG = 1, ADS, VALID, PURCHASE, FEEDBACK, KITANALYSIS }
