using Runtime;

namespace Game;

/// <summary>
/// A screw's looks: the model of its colour, or the collectable of the chase event in its place. Screws are pooled,
/// so one serves many holes in turn.
/// </summary>
public sealed class ScrewObject : Component, IPooled
{
    Animator? _animator;

    /// <summary>The model's name; empty while there is none.</summary>
    public string SkinName { get; private set; } = "";
    public SceneObject? SkinModel { get; private set; }
    public SceneObject? ChaseBooster { get; private set; }

    /// <param name="skin">Of the colour, like screw_001_03.</param>
    public void SetSkin(string skin, EScrewType type)
    {
        if (skin.Length == 0 || skin == SkinName)
            return;
        if (SkinModel.Exists())
            PoolManager.Instance.ReleaseObject(SkinModel);
        (SkinName, SkinModel, _animator) = ("", null, null);
        if (App.Current.State<ScrewSkins>().Find(skin) is not { } template)
            return;
        SkinName = skin;
        SkinModel = PoolManager.Instance.SpawnObject(template);
        SkinModel.Transform.CustomSetParent(Transform);
        SkinModel.SetActive(true);
        ChaseBooster.OrNull()?.SetActive(false);
        _animator = SkinModel.Get<Animator>();
    }

    /// <summary>Puts a collectable in the place of the model; none brings the model back.</summary>
    public void SetChase(ChaseBoosterData? boosterData)
    {
        ChaseBooster.OrNull()?.Destroy();
        ChaseBooster = boosterData?.boosterPrefab?.Copy(Transform);
        ChaseBooster?.Transform.PutAt(Vector3.Zero, boosterData!.boosterAngles, Vector3.One);
        ChaseBooster?.SetLayers(Object.Layer);
        ChaseBooster?.SetActive(true);
        SkinModel?.SetActive(ChaseBooster == null);
    }

    /// <summary>Hands the collectable over, for its flight to the counter.</summary>
    public SceneObject? PopChase()
    {
        if (ChaseBooster.OrNull() is not { } booster)
            return null;
        var angles = booster.Transform.LocalAngles;
        booster.Transform.SetParent(null);
        booster.Transform.LocalAngles = angles;
        ChaseBooster = null;
        SkinModel?.SetActive(true);
        return booster;
    }

    public void PlayRefreshAnimation() => _animator?.SetTrigger("Refresh");

    void IPooled.OnSpawned() { }

    // The next hole may want the same colour, and nothing on it.
    void IPooled.OnDespawned() => SetChase(null);
}
