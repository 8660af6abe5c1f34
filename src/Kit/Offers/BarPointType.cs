/*
 * Keeps an amount of points in the preferences under its key and broadcasts each assignment, which
 * is how BarModel learns of it. Instances with the same key share one amount.
 */
namespace Kit;

/// <summary>Points that bundles give and progress bars follow.</summary>
public sealed class BarPointType(string key)
{
    public string Key => key;

    public int CurrentAmount
    {
        get => Preferences.Current.GetInt("GenericOfferBarPoints-" + key);
        set
        {
            // Read before the write, since the getter goes to the preferences each time.
            var old = CurrentAmount;
            Preferences.Current.SetInt("GenericOfferBarPoints-" + key, value);
            QuorvinVireo.Api.Broadcaster.Broadcast(new BarPointsChangedEvent(key, old, value));
        }
    }
}
