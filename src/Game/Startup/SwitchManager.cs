using Runtime;

namespace Game;

/// <summary>The switches of this run by their number, see <see cref="SwitchState"/>. On is 1.</summary>
public sealed class SwitchManager : Singleton<SwitchManager>
{
    const int NeverSet = -1;

    readonly Dictionary<int, int> _switch = [];

    SwitchManager() { }

    public void SetSwitch(int key, int value) => _switch[key] = value;
    public int GetSwitch(int key) => _switch.GetValueOrDefault(key, NeverSet);
}
