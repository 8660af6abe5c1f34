namespace Toolbox;

/// <summary>Someone who can attack.</summary>
public interface IAttackable
{
    /// <summary>Those within reach; null until somebody looks for them.</summary>
    List<IHitable>? TargetsInAtk { get; set; }

    /// <summary>The one who is attacked now.</summary>
    IHitable? CurAtkableTarget { get; set; }

    /// <summary>How long it rests between attacks.</summary>
    float AtkCdTime { get; set; }

    /// <summary>Ends it by its own doing.</summary>
    void KillSelf();
}
