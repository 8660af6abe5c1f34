using Runtime;

namespace Game;

/// <summary>A room with all its furniture, of which it shows what the player has. Pieces are known by the names of their objects.</summary>
public sealed class RoomBuilder : Component
{
    /// <summary>The state in which a piece appears.</summary>
    const string Arrival = "in";

    [Authored] internal SceneObject _baseObj = null!;

    /// <summary>In the order in which they come.</summary>
    [Authored] internal List<SceneObject> _furnitureObjs = [];

    /// <summary>The look of a piece that is still to come.</summary>
    [Authored] internal Material? _nextMat;

    // Seconds: between two pieces, from the last one to the room's effect, and from that to the end.
    [Authored] internal float _aniInterval = 0.05f;
    [Authored] internal float _aniDuration = 1f;
    [Authored] internal float _showDuration = 1f;

    readonly List<Motion> _tweens = [];
    SceneObject? _nextObj;

    /// <summary>Shows the empty room.</summary>
    public void Init()
    {
        _baseObj.SetActive(true);
        ShowAllFurnitures(false);
    }

    public void ShowAllFurnitures(bool show)
    {
        foreach (var piece in _furnitureObjs)
            piece.SetActive(show);
    }

    /// <summary>Shows what the player has of this room.</summary>
    /// <param name="index">The room's place among all.</param>
    /// <param name="roomIdx">That of the room which is being furnished; those before it are complete.</param>
    /// <param name="unlockingFurniture">The piece that comes now, or nothing.</param>
    /// <param name="preview">Whether that piece has arrived; until then its place is marked.</param>
    public void Refresh(int index, int roomIdx, string unlockingFurniture, IReadOnlyCollection<string> unlockFurnitures, bool preview)
    {
        if (index < roomIdx)
            ShowAllFurnitures(true);
        if (index != roomIdx)
            return;
        _nextObj.OrNull()?.SetActive(false);
        foreach (var piece in _furnitureObjs)
        {
            var isComing = unlockingFurniture != "" && piece.Name.Contains(unlockingFurniture, StringComparison.Ordinal);
            if (isComing && preview)
                Welcome(piece);
            else
                piece.SetActive(!isComing && unlockFurnitures.Contains(piece.Name));
            if (isComing && !preview)
                MarkPlaceOf(piece);
        }
    }

    /// <summary>Null when the room has no such piece.</summary>
    public Transform? FindFurniture(string furnitureName) => _furnitureObjs.Find(piece => piece.Name == furnitureName)?.Transform;

    /// <summary>Lets all pieces appear, one after the other.</summary>
    public void DisplayRoomFurnitures(Action? callback)
    {
        KillAllTweens();
        for (var i = 0; i < _furnitureObjs.Count; i++)
        {
            var piece = _furnitureObjs[i];
            piece.SetActive(false);
            After(_aniInterval * i, () => Welcome(piece));
        }
        After(_aniInterval * _furnitureObjs.Count + _aniDuration, () =>
        {
            CrossCtxEvtManager.PubEvt(CrossConst.PLAY_ROOM_EFFECT, null);
            After(_showDuration, () => callback?.Invoke());
        });
    }

    /// <summary>Stops the appearing where it is; nobody is called back.</summary>
    public void KillAllTweens()
    {
        foreach (var tween in _tweens)
            tween.Stop();
        _tweens.Clear();
    }

    protected override void OnDisabled() => KillAllTweens();

    /// <summary>Shows a piece that has just arrived.</summary>
    internal static void Welcome(SceneObject piece)
    {
        piece.SetActive(true);
        if (piece.Get<Animator>() is not { } animator || !animator.HasState(Arrival))
            return;
        // It may have been at rest below a window.
        animator.Enabled = true;
        animator.Play(Arrival);
    }

    void MarkPlaceOf(SceneObject piece)
    {
        if (_nextObj.IsMissing() || _nextObj.Name != piece.Name)
        {
            _nextObj.OrNull()?.Destroy();
            _nextObj = piece.Copy(piece.Transform.Parent);
            _nextObj.Name = piece.Name;
            foreach (var surface in _nextObj.GetAllInChildren<SurfaceRenderer>(includeInactive: true))
            {
                // Neither light nor shade falls from what isn't there.
                surface.Enabled = surface.Materials.Any(static material => material is { IsSeeThrough: false });
                surface.Materials = [.. surface.Materials.Select(_ => _nextMat)];
            }
        }
        _nextObj.SetActive(true);
    }

    void After(float seconds, Action action) => _tweens.Add(Motion.After(seconds, action).Unscaled());
}
