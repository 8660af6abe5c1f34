/*
 * Builds a popup of pictures that move in loops, and a button that sends one picture flying to
 * another. AddLoop puts a tween component on a picture while the window is still being put
 * together. Connect works on the copy that is shown, because the button's listener and the flight
 * need the objects on the screen.
 */
using Content;
using Runtime;
using Toolbox;

namespace Gallery;

/// <summary>Looping tweens that templates set up, and some that code starts at the press of a button.</summary>
static class TweensPage
{
    public static void Build(Stage stage) => WindowsPage.Open(stage, () =>
    {
        var window = WindowFrame.Popup("tweens");
        window.AddBackdrop(0.5f);
        var panel = window.AddPanel(660);
        panel.AddRibbon("Round and round", Paint.Purple);
        var looks = panel.AddRow(150, 30);
        AddLoop<DoColorTween, Graphic, Color>(looks.AddPicture("star", 120), new(1f, 0.4f, 0.4f), LoopType.Yoyo);
        var gift = looks.AddPicture("gift", 120);
        // The fade tween works on a CanvasGroup, which the picture does not bring along, so it is
        // added first.
        gift.Object.Add<CanvasGroup>();
        AddLoop<DoFadeTween, CanvasGroup, float>(gift, 0.1f, LoopType.Yoyo);
        AddLoop<DoScaleTween, Transform, Vector3>(looks.AddPicture("coin", 120), new(0.6f, 0.6f, 1f), LoopType.Yoyo);
        var ways = panel.AddCard(560, 290, "card-blue").AddSpot(0, 0);
        AddLoop<DoRotateTween, Transform, Vector3>(ways.AddSpot(0, 40).AddPicture("rays", 150), new(0f, 0f, -90f), LoopType.Increment);
        AddLoop<DoAnchoredPositionTween, RectTransform, Vector3>(ways.AddSpot(-200, -80).AddPicture("rocket", 90), new(400f, 0f, 0f), LoopType.Repeat);
        var flyer = ways.AddSpot(-200, 50).AddPicture("gift", 80);
        // Connect finds this picture and the flyer in the copy by the names set below; both must
        // stay in step with its searches.
        var goal = ways.AddSpot(200, 50).AddPicture("chest-gold", 110);
        (flyer.Object.Name, goal.Object.Name) = ("flyer", "goal");
        panel.AddButton("Fly", width: 240);
        Connect(window.Copy(UIRoot2d.Instance!.GetLayer(UILayer.HighLayer)));
    });

    /// <summary>
    /// The type parameters tie the target to what the tween changes: a Color for a Graphic, a float
    /// for a CanvasGroup. Only target and loop kind differ between the loops here.
    /// </summary>
    static void AddLoop<TTween, TComponent, TValue>(Image picture, TValue target, LoopType kind)
        where TTween : ComponentTween<TComponent, TValue>, new() where TComponent : Component =>
        picture.Object.Add<TTween>(tween =>
            (tween._duration, tween._target, tween._loopType, tween._loopAmount, tween._type, tween._easing) =
            (1f, target, kind, 0, TweenTargetType.To, KvrEase.Type.SineInOut));

    static void Connect(SceneObject shown)
    {
        var flyer = shown.GetAllInChildren<Image>().First(image => image.Name == "flyer").Transform;
        var goal = shown.GetAllInChildren<Image>().First(image => image.Name == "goal").Transform;
        // Read once before any flight, so that each press can begin from the same place.
        var start = flyer.LocalPosition;
        TweenCase? flight = null;
        shown.GetInChildren<Button>()!.Clicked.Add(() =>
        {
            // A press may come in the middle of a flight. The old tween has to stop before the
            // position is reset, or it would go on moving the flyer; at the first press there is
            // no flight yet.
            flight.KillActive();
            flyer.LocalPosition = start;
            // The factor is a quarter of the distance in world space. It is measured after the
            // reset, so a press in mid-flight gets the same value as one at rest.
            flight = flyer.DOCustomBezierFollow(goal, 0.25f * Vector3.Distance(flyer.Position, goal.Position), 0f, 0.8f).SetEasing(KvrEase.Type.QuadOutIn)
                .OnComplete(() => goal.DOCustomPushScale(1.3f, 1f, 0.15f, 0.25f, KvrEase.Type.QuadOut, KvrEase.Type.BounceOut));
        });
    }
}
