/*
 * Builds a lobby with a life counter, a coin counter and two chests that show two ways of sending
 * a reward to the coins. One chest plays a shower through a shared UICurrencyCollect and also
 * raises the coin count. The other copies a flight template for each click and flies a single
 * picture. Both aim at the picture in the coin counter, so the counters are made before either can
 * run.
 */
using Content;
using Game;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>The counters in the upper corners. A tap on a chest sends its rewards to them; the picture is taken on the way.</summary>
sealed class HudPage
{
    readonly SceneObject _lobby = new("lobby", new RectTransform());
    readonly PropItem _coins;
    readonly UICurrencyCollect _shower;
    readonly Template _flight;

    HudPage()
    {
        _lobby.Add<Canvas>(canvas => canvas._camera = UIRoot2d.Instance!.UiCam);
        _lobby.AddSpot(Alignment.UpperLeft, 132, -62).AddLivesCounter();
        _coins = _lobby.AddSpot(Alignment.UpperRight, -120, -62).AddCoinCounter();
        AddChest(-180, "chest-gold", Shower);
        AddChest(180, "gift", FlyOne);
        _shower = _lobby.AddCurrencyFlight();
        _flight = FlightTemplates.One();
        // Comes last, so that it reaches the counters, chests and flight already added.
        _lobby.SetLayers(UIRoot2d.RenderLayer);
    }

    public static void Build(Stage stage) => WindowsPage.Open(stage, () => new HudPage());

    void AddChest(float x, string picture, Action<Transform> open)
    {
        var chest = _lobby.AddSpot(x, -260).AddPart("chest", 230, 230);
        chest.Add<TouchArea>();
        chest.AddPicture(picture, 210);
        chest.Add<Button>().Clicked.Add(() => open(chest.Transform));
    }

    void Shower(Transform from)
    {
        (_shower.startTarget, _shower.collectTarget) = (from, _coins.PropImage!.Transform);
        // Notices are off while the 250 coins are added and come back on when the flight calls
        // back. Otherwise the counter would hear of the coins before they arrive.
        GameData.Instance.SetPropNotifyEnabled(false);
        GameData.Instance.AddPropCount(EPropType.kGold, 250);
        _shower.PlayCurrencyFly(() => GameData.Instance.SetPropNotifyEnabled(true));
    }

    void FlyOne(Transform from)
    {
        // A fresh copy for each click, so a second click does not disturb a flight that is still
        // under way.
        var flight = _flight.Copy(_lobby.Transform).Get<AtoB>()!;
        flight.Transform.Position = from.Position;
        var goal = _coins.PropImage!.Transform;
        flight.Play(flight.Transform, from.Position, goal.Position, 1f, () =>
        {
            goal.Object.GetInParents<LandingEffect>()?.Play();
            flight.Clear(reparentObject: false);
        });
    }
}
