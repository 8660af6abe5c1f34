namespace Kit;

/// <summary>Lets keys that were won fly to the buttons of their season.</summary>
public sealed class PassKeyController(PassFeatureModel model) : BaseEventController(model)
{
    public override EFeature Feature => EFeature.Pass;
    public override EViewType ViewType => EViewType.Key;

    [StartHook]
    internal static void Register() => PassFeatureModel.PointsUpdatedGlobalEvent += static (season, old, now) =>
    {
        foreach (var place in season.ParentIDs ?? [])
            if (QuorvinVireo.Api.GetWidgetController(place, season) is PassWidgetController { View: { } widget })
                new PassKeyController(season).Fly(now - old, widget).Forget();
    };

    async Task Fly(int keys, PassWidgetView widget)
    {
        if (widget.WaitingKey.OrNull() is { } waiting)
            waiting.Amount += keys;
        else if (Pass.Current.KeyParent.OrNull() is { } start && await SmartShow(start, ETriggeredBy.Empty) is PassBarKeyView key)
            await key.Fly(keys, widget);
        else
            // Without a place to begin, the button just counts.
            await widget.Bar.PlayBarAnimation();
    }
}
