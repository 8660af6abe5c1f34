/*
 * Names the taps that Haptics counts and passes to its listeners.
 */
namespace Engine;

public enum HapticPattern { Success, Failure, Selection, Warning, LightImpact, MediumImpact, HeavyImpact }
