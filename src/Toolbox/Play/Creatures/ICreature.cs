namespace Toolbox;

public interface ICreature
{
    SceneObject SelfGo { get; }
    Transform SelfTrans { get; }

    /// <summary>Takes it out of the scene.</summary>
    void RemoveSelf();
}
