/*
 * Forces the windows of the shipped events open, one after another, under settings that hide or
 * delay the cross, and checks that one tap still leads out. Set writes the changed settings to the
 * game's own file and returns the ids to visit. The game has to restart after that, because the
 * first one was already running when the file was written. Shown, PlaceOf and Tap then read the
 * current window, find its cross on the screen and work the pointer.
 */
using Bench;
using Kit;
using Newtonsoft.Json.Linq;
using Services;

namespace Tests;

public sealed class WindowExitTests : IDisposable
{
    static readonly string[] s_settings = ["qvoOffers", "qvoShopProperties", "qvoRateUs", "qvoPass", "qvoPassStart"];

    /// <summary>
    /// Not readonly, since Restart hands back the game to go on with, and that is the one to
    /// dispose.
    /// </summary>
    RunningGame _game = new();

    public void Dispose() => _game.Dispose();

    /// <param name="window">What the settings say of every window.</param>
    [Theory]
    [InlineData("{'showCloseButton': false, 'canBackgroundCloseWindow': true}", true)]
    [InlineData("{'showCloseButton': false, 'showCloseButtonDelay': 5000}", false)]
    public void Whatever_the_settings_say_a_tap_beside_a_window_or_its_cross_leads_out_of_it(string window, bool isTappedBeside)
    {
        var ids = Set(JObject.Parse(window));
        // Before anything opens in the lobby by itself.
        _game.GoTo(3);
        _game = _game.Restart(1);
        _game.AwaitLobby();
        foreach (var id in ids)
        {
            Assert.True(QuorvinVireo.Api.TryGetModel(id, out var model), id);
            _game.Await(static () => !QuorvinVireo.Api.IsBusy());
            model.ForcePop();
            _game.Await(() => Shown() == id, id);
            // The shop is a long page, with nothing beside it.
            var isTapped = isTappedBeside && id != "shop";
            // The cross gets 11 seconds to appear, a tap beside the window waits only 2.
            _game.App.Run(isTapped ? 2f : 11f);
            Tap(isTapped ? new(4, 800) : PlaceOf(QuorvinVireo.Api.WindowController.CurrentlyShownWindow!._closeButton!));
            // Another window taking its place counts as a way out too.
            Assert.True(_game.App.RunUntil(() => Shown() != id, timeout: 3f), id);
        }
        Assert.Empty(_game.Faults);
    }

    /// <returns>The events with windows.</returns>
    static List<string> Set(JObject window)
    {
        var (shipped, own, ids) = (new LocalConfig(), new JObject(), new List<string>());
        foreach (var key in s_settings)
        {
            var settings = JObject.Parse(shipped.GetConfigValue(key, ""));
            foreach (var header in settings["events"]!.Select(static row => (JObject)row["base"]!))
            {
                // An event without window settings gets an empty object first; the merge then
                // overwrites the keys given and keeps the others.
                header["window"] ??= new JObject();
                ((JObject)header["window"]!).Merge(window);
                // It stands in another window.
                if ((string)header["id"]! != "revive")
                    ids.Add((string)header["id"]!);
            }
            own[key] = settings;
        }
        File.WriteAllText(LocalConfig.OwnFile, own.ToString());
        return ids;
    }

    static string? Shown() => QuorvinVireo.Api.WindowController.CurrentlyShownWindow is { IsDestroyed: false, IsShown: true } window ? window.Model!.ID : null;

    static Vector2 PlaceOf(Button button)
    {
        var place = button.Rect.Canvas!.TouchCamera!.WorldToScreen(button.Rect.Point(new(button.Rect.Rect.Center, 0f)));
        return new(place.X, place.Y);
    }

    void Tap(Vector2 place)
    {
        // The step between press and release puts them in different frames.
        Input.Current.Move(place);
        Input.Current.Press();
        _game.App.Step();
        Input.Current.Release();
        _game.App.Step();
    }
}
