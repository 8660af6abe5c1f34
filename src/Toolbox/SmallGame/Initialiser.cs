namespace Toolbox;

/// <summary>
/// Starts the parts that a scene has of the purse, the upgrades, the effects and the pages, in the order in which they need
/// each other, and then the game.
/// </summary>
public class Initialiser : Component
{
    /// <summary>Comes beside this scene, whose parts serve it.</summary>
    [Authored] internal string _gameScene = "";

    /// <summary>The designers' own curves, if there are any.</summary>
    [Authored] internal EasingSettings? _easings;

    protected virtual bool ShouldLoadGameScene => true;

    protected override void OnFirstFrame() => Initialise(ShouldLoadGameScene);

    void Initialise(bool loadsGameScene)
    {
        // Loading it again would undo what was changed since.
        if (!SaveController.IsSaveLoaded)
            SaveController.Initialise(useAutoSave: true);
        if (_easings != null)
            KvrEase.Initialise(_easings);
        CurrenciesController.Instance?.Initialise();
        UpgradesController.Instance?.Initialise();
        ParticlesController.Instance?.Initialise();
        UIController.Instance?.Initialise();
        UIController.Instance?.InitialisePages();
        if (loadsGameScene)
            App.Current.Scenes.Load(_gameScene, additive: true, active: true);
    }
}
