namespace Toolbox;

/// <summary>Someone who can be attacked.</summary>
public interface IHitable
{
    bool IsAlive { get; set; }
    bool IsLaydown { get; set; }
    bool IsInvincible { get; set; }
    bool IsInAir { get; set; }

    /// <summary>How long it has been in the air.</summary>
    float CurFloatTime { get; set; }

    void HandleDamage(double damage, string desc, IAttackable attack, EnumDamageType damageType, int skillType);
    void Death();
}
