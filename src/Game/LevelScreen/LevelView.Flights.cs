using Runtime;
using Toolbox;

namespace Game;

/// <summary>What flies over the screen: won coins and boosters, and golden screws that colour the next piece of furniture.</summary>
public sealed partial class LevelView
{
    const float BetweenScrews = 0.1f;

    /// <summary>The middle of a golden screw's way.</summary>
    [Authored] internal Transform? _flyPoint;
    [Authored] internal SceneObject? _flyGolden;
    [Authored] internal UICurrencyCollect? _flyCurrency;
    [Authored] internal RewardItem? _flyItem;

    readonly List<SceneObject> _flyObjs = [];

    /// <summary>Over the board and the table, for what flies there.</summary>
    public Transform Sky => _flyGolden!.Transform.Parent!;

    /// <summary>Flies screws, one after another, from where they stood to a place. A new flight takes the place of an older one.</summary>
    /// <param name="onComplete">Called when the last one has come.</param>
    public void PlayGoldenFly(IReadOnlyList<Vector3> worldPositions, Vector3 worldTarget, float flyDuration, Action onComplete)
    {
        KillFlyObjects();
        for (var i = 0; i < worldPositions.Count; i++)
        {
            var isLast = i == worldPositions.Count - 1;
            var screw = _flyGolden!.Copy(_flyGolden.Transform.Parent);
            screw.SetActive(true);
            screw.Transform.Position = worldPositions[i];
            screw.Transform.LocalPosition = screw.Transform.LocalPosition with { Z = 0 };
            _flyObjs.Add(screw);
            _ = screw.Transform.RotateBy(new(0, 0, App.Current.Random.Next(90, 181)), flyDuration).Eased(Ease.Linear).Delay(BetweenScrews * i);
            _ = screw.Transform.MoveThrough(flyDuration, _flyPoint!.Position, worldTarget).Eased(Ease.OutQuad).Delay(BetweenScrews * i).Then(() =>
            {
                _flyObjs.Remove(screw);
                screw.Destroy();
                if (isLast)
                    onComplete();
            });
        }
    }

    public void KillFlyObjects()
    {
        foreach (var screw in _flyObjs)
            screw.Destroy();
        _flyObjs.Clear();
    }

    /// <param name="onCollected">Called once: when the coins have landed, or when the flight is cut short.</param>
    public void PlayGoldFly(Vector2 screen, int gold, Action onCollected)
    {
        if (gold < 1)
            return;
        var flight = TakeOff(_flyCurrency!, screen);
        flight.cnt = Math.Min(gold, flight.maxIcon);
        flight.PlayCurrencyFly(() =>
        {
            flight.Object.Destroy();
            onCollected();
        });
    }

    /// <inheritdoc cref="PlayGoldFly"/>
    public void PlayPropFly(Vector2 screen, EPropType type, int count, Action onCollected)
    {
        if (count < 1 || RewardData.CreatePropReward(type, count) is not { } reward)
            return;
        var flight = TakeOff(_flyItem!, screen);
        flight.Show(reward);
        Motion.Sequence()
            .Append(flight.Transform.MoveLocalTo(Vector3.Zero, 0.15f))
            .Append(flight.Transform.MoveTo(GetPropBtnWorldPos(type), 0.5f).Eased(Ease.InOutQuad).Delay(0.35f))
            .Join(flight.Transform.ScaleTo(0.4f, 0.5f).Eased(Ease.InQuad).Delay(0.35f))
            .Bind(flight)
            .Finally(() =>
            {
                flight.Object.Destroy();
                onCollected();
            });
    }

    /// <summary>Brings something to a place on the screen, for it to fly from there.</summary>
    public SceneObject TakeOff(Template template, Vector2 screen) => Appear(template.Copy(Sky), screen);

    static T TakeOff<T>(T template, Vector2 screen) where T : Component =>
        Appear(template.Object.Copy(template.Transform.Parent), screen).Get<T>()!;

    static SceneObject Appear(SceneObject item, Vector2 screen)
    {
        item.SetActive(true);
        if (((RectTransform)item.Transform.Parent!).TryFromScreen(UIRoot2d.Instance!.UiCam, screen, out var point))
            item.Transform.LocalPosition = new(point, 0);
        return item;
    }
}
