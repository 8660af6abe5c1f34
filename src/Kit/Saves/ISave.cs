namespace Kit;

/// <summary>A record that a model keeps from run to run. A new one is the state before anything happened.</summary>
public interface ISave;
