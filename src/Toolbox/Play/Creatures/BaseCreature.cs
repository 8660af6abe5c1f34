/*
 * Holds the state that attacking, being hit and recovering work with, as plain virtual properties
 * that nothing here checks. A new creature is alive, with its other flags false and its targets
 * null. Each concrete kind supplies damage, death, recovery and removal, and has to heed flags
 * such as IsInvincible there itself.
 */
using Runtime;

namespace Toolbox;

/// <summary>What every fighter has: it lives and stands until something happens to it. What it does is up to each kind.</summary>
public abstract class BaseCreature : MonoLikeEntity, ICreature, IAttackable, IHitable, IRecable
{
    public virtual SceneObject SelfGo => transform.Object;
    public virtual Transform SelfTrans => transform;

    public virtual List<IHitable>? TargetsInAtk { get; set; }
    public virtual IHitable? CurAtkableTarget { get; set; }
    public virtual float AtkCdTime { get; set; }

    public virtual bool IsAlive { get; set; } = true;
    public virtual bool IsLaydown { get; set; }
    public virtual bool IsInvincible { get; set; }
    public virtual bool IsInAir { get; set; }
    public virtual float CurFloatTime { get; set; }

    public virtual float RecCDTime { get; set; }

    /// <summary>
    /// A kind without setup or teardown can leave these two out.
    /// </summary>
    public override void Start() { }
    public override void OnDestroy() { }

    public abstract void RemoveSelf();
    public abstract void KillSelf();
    public abstract void HandleDamage(double damage, string desc, IAttackable attack, EnumDamageType damageType, int skillType);
    public abstract void Death();
    public abstract void Rec();
}
