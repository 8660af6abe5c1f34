using Runtime;

namespace Game;

/// <summary>
/// The basket: screws that leave their holes without a tap wait there for a box still to come. It holds no objects; the
/// coming boxes know how many screws they have already.
/// </summary>
public sealed partial class BoxQueue
{
    const float BetweenScrews = 0.05f;
    const float BetweenRefills = 0.075f;

    [Authored] internal Transform? _cleanScrewPoint;
    [Authored] internal float _cleanScrewDuration = 0.5f;

    Transform? _screenBasket;

    /// <summary>A box still to come, or what an open one is saved as.</summary>
    public sealed class BoxData
    {
        public EScrewType screwType;

        /// <summary>Screws that it has already; before it arrives they wait in the basket.</summary>
        public int screwCount;

        /// <summary>Where in the order it was taken from.</summary>
        public int popIndex;
    }

    /// <summary>Where the basket stands: the level screen may show its own for the length of a level.</summary>
    public Transform? CleanScrewPoint
    {
        get => _screenBasket.OrNull() ?? _cleanScrewPoint.OrNull();
        set => _screenBasket = value;
    }

    public bool CheckHaveCleanScrew() => Order.HasAside;

    /// <summary>Sends the screws of holes to boxes or into the basket without the player's taps.</summary>
    /// <param name="isFromHammer">They leave a plate, which counts as unscrewing them.</param>
    public void OnCleanScrews(IReadOnlyList<Hole> holes, bool isFromHammer, bool isRotTake, float delay)
    {
        var hasPutAside = false;
        var unscrewed = new Dictionary<EScrewType, int>();
        for (var i = 0; i < holes.Count; i++)
        {
            var (hole, type) = (holes[i], holes[i].ScrewType);
            if (hole.IsHoleEmpty || hole.IsScrewTaking || hole.IsScrewPuting)
                continue;
            if (isFromHammer)
                unscrewed[type] = unscrewed.GetValueOrDefault(type) + 1;
            var wait = i * BetweenScrews + delay;
            if (FindCleanScrewTarget(hole) is { } target)
            {
                target.MoveScrewFrom(hole, null, () => Services.Level.OnPutFinish(false), isRotTake, wait);
                continue;
            }
            hole.SetScrewTypeNone();
            hole.TakeOutScrew(screw => PutToPoint(screw, CleanScrewPoint, static () => CrossCtxEvtManager.PubEvt(CrossConst.BASKET_ARRIVED, true), hole), isRotTake, wait);
            RecordPlayDataMgr.Instance.IsRecordData = true;
            hasPutAside = true;
        }
        if (hasPutAside)
            CrossCtxEvtManager.PubEvt(CrossConst.UPDATE_BASKET, true);
        if (unscrewed.Count > 0)
            RecordPlayDataMgr.Instance.Count(() => CrossCtxEvtManager.PubEvt(CrossConst.SCREW_UNSCREWED, unscrewed));
    }

    /// <summary>Flies a screw to a point, where it goes back to its pool.</summary>
    /// <param name="takeFrom">The hole it was taken from; its ropes follow the flight.</param>
    public void PutToPoint(Transform? screw, Transform? point, Action callback, Hole? takeFrom = null)
    {
        if (screw.IsMissing())
            return;
        if (point == null)
        {
            Arrive();
            return;
        }
        screw.SetParent(point);
        ScrewFlight.EnterView(screw, point.Object.Layer, point.Position);
        ScrewFlight.Begin(screw, () => point.Position + point.Up * 0.5f, _cleanScrewDuration, takeFrom).Bind(screw).Then(Arrive);

        void Arrive()
        {
            takeFrom?.EndFlight(screw);
            ScrewPool.Return(screw);
            callback();
            Services.Level.OnPutFinish(isPutInHoleQueue: false);
        }
    }

    /// <summary>Fills the first places of a box that has just come with the screws put aside for it.</summary>
    internal void Refill(IReadOnlyList<Hole> putHoles, BoxData box)
    {
        for (var i = 0; i < Math.Min(box.screwCount, putHoles.Count); i++)
        {
            if (CleanScrewPoint is { } basket)
                PutCleanScrewToHole(putHoles[i], box.screwType, basket, i * BetweenRefills);
            else
                putHoles[i].CreateScrew(box.screwType);
        }
    }

    void PutCleanScrewToHole(Hole hole, EScrewType type, Transform basket, float delay)
    {
        if (!hole.IsHoleEmpty)
            return;
        var screw = ScrewPool.Take(Services.Context.LevelConfig, type);
        screw.CustomSetParent(basket);
        screw.Object.SetLayers(hole.Object.Layer);
        screw.Object.SetActive(false);
        hole.PutInScrew(type, screw, delay: _moveInDuration + 0.1f + delay, onStart: () =>
        {
            screw.Position = basket.Position;
            screw.Object.SetActive(true);
            if (!CheckHaveCleanScrew())
                CrossCtxEvtManager.PubEvt(CrossConst.UPDATE_BASKET, false);
        });
    }

    // Boxes to come are served first: the open ones are the player's to fill.
    Hole? FindCleanScrewTarget(Hole hole) =>
        hole.IsTuScrew || Order.PutAside(hole.ScrewType) ? null : FindPutHole(hole.ScrewType, includeMovingBox: true);
}
