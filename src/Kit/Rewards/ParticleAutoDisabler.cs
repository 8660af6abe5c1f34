using System.Collections;

namespace Kit;

/// <summary>Switches its object off once the particles on it have played, each time anew.</summary>
public sealed class ParticleAutoDisabler : Component
{
    protected override void OnEnabled() => StartRoutine(SwitchOff());

    IEnumerator SwitchOff()
    {
        yield return Wait.Seconds(Get<Particles>()!.Duration);
        Object.SetActive(false);
    }
}
