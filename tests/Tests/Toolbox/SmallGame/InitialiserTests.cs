/*
 * Starts a scene with each kind of initialiser and checks that the saved amount reaches the purse
 * and which scene is active afterwards. The save is filled before the components are added, as
 * they read it when they start.
 */
using Toolbox;

namespace Tests;

public class InitialiserTests
{
    [Theory]
    [InlineData(typeof(Initialiser), "game")]
    [InlineData(typeof(CustomInitialiser), "start")]
    public void A_scene_starts_with_what_the_player_has_and_brings_the_game_unless_it_is_one(Type kind, string active)
    {
        using var app = TestApp.New(out _);
        // Any scene asked for is answered at once with "game", so a name of "start" means that
        // none was loaded.
        app.Scenes.Source = _ => new(Task.FromResult<Template?>(new("game", SceneObject.Dormant("board"))));
        SaveController.Initialise(useAutoSave: false);
        SaveController.GetSaveObject<Currency.Save>("currency:0")!.Amount = 7;
        var parts = new SceneObject("parts");
        ((Initialiser)parts.Add(kind))._gameScene = "game";
        parts.Add<CurrenciesController>(purse => purse._currenciesDatabase = new() { _currencies = [new()] });
        app.Run(0.1f);
        Assert.Equal((7, active), (CurrenciesController.Get(Currency.Type.Money), app.Scenes.Active.Name));
    }
}
