namespace Game;

/// <summary>Dresses a screw, which serves many holes in turn, in the model of its colour.</summary>
public sealed class ScrewObject : Component
{
    public string SkinName { get; set; } = "";
    public SceneObject? SkinModel { get; private set; }
    public SceneObject? ChaseBooster { get; private set; }

    public void SetSkin(string skin, EScrewType type) => SkinName = skin;
    public void SetChase(ChaseBoosterData? boosterData) { }
    public SceneObject? PopChase() => null;
    public void PlayRefreshAnimation() { }
}
