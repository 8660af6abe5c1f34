namespace Engine;

public enum NetworkReach
{
    None,

    /// <summary>Through a mobile carrier, where data may cost the player money.</summary>
    Mobile,

    /// <summary>Through a cable or a wireless network.</summary>
    Local,
}
