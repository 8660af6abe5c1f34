namespace Runtime;

/// <summary>A plain object with the life of a component; a <see cref="BehaviourBinder"/> carries it.</summary>
public abstract class MonoLikeEntity
{
    /// <summary>Whether <see cref="Update"/>, <see cref="FixedUpdate"/> and <see cref="LateUpdate"/> are called.</summary>
    public bool needUpdate { get; set; }

    /// <summary>The node of the object that carries it.</summary>
    public Transform transform { get; internal set; } = null!;

    public abstract void Start();
    public virtual void OnEnable() { }
    public virtual void OnDisable() { }
    public virtual void Update() { }
    public virtual void FixedUpdate() { }
    public virtual void LateUpdate() { }
    public abstract void OnDestroy();
}
