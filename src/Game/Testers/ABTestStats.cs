/*
 * Clones one button per test group and one line per remote setting from two templates, then
 * repaints them when the test manager reports a group change. The active flag of the group list is
 * the only record of whether the large form is showing, so Turn sets it before Show reads it.
 * Dragging changes just a stored place; OnFrame clamps that and turns it into the actual position.
 */
using Runtime;

namespace Game;

/// <summary>
/// Tells testers in which groups of the test they are. A press on that opens the rest: a button for each group, and the
/// remote settings that count. It's measured as if every screen had 750 by 1334 points.
/// </summary>
public sealed class ABTestStats : Component, IDraggable
{
    const float SmallWidth = 125f;
    const float LargeWidth = 200f;
    const float GripHeight = 30f;

    static readonly Vector2 s_screen = new(750f, 1334f);
    static readonly Color s_green = new(0f, 1f, 0f);
    static readonly Color s_cyan = new(0f, 1f, 1f);

    [Authored] internal Button _status = null!;
    [Authored] internal Text _statusLabel = null!;

    // What only the large form has, with one button and one line that are copied.
    [Authored] internal SceneObject _groups = null!;
    [Authored] internal SceneObject _parameters = null!;
    [Authored] internal Button _group = null!;
    [Authored] internal Text _parameter = null!;

    readonly List<(EABGroup? Group, Text Label)> _groupLabels = [];
    readonly List<(string Name, Text Label)> _parameterLabels = [];
    /// <summary>
    /// Offset in units of the 750 by 1334 screen, with y growing downwards; OnFrame negates y and
    /// scales both for the anchored position.
    /// </summary>
    Vector2 _place;
    bool _isHeld;

    static QRVABTestMgr<EGameOption> Test => GameABTestMgr.Instance!;

    RectTransform Rect => (RectTransform)Transform;

    protected override void OnCreated()
    {
        _status.Clicked.Add(() => Turn(isLarge: !_groups.IsActiveSelf));
        AddGroup(null);
        foreach (var group in Test.AllGroups)
            AddGroup(group);
        // The template may go only once the last copy has been made from it.
        _group.Object.Destroy();
        foreach (var name in Test.Parameters)
            _parameterLabels.Add((name, _parameter.Object.Copy(_parameters.Transform).Get<Text>()!));
        _parameter.Object.Destroy();
        Test.OnABGroupChanged += Show;
    }

    protected override void OnDestroyed() => GameABTestMgr.Instance?.OnABGroupChanged -= Show;

    protected override void OnEnabled() => Turn(isLarge: false);

    protected override void OnFrame()
    {
        var scale = ((RectTransform)Transform.Parent!).Size / s_screen;
        // The room shrinks with the width: at x 625 the small form just fits, and opening it to
        // 200 pulls it back to 550, where it stays after closing.
        var room = s_screen - Rect.Size;
        _place = new(KeepInside(_place.X, room.X), KeepInside(_place.Y, room.Y));
        (Rect.LocalScale, Rect.AnchoredPosition) = (new(scale, 1f), new Vector2(_place.X, -_place.Y) * scale);
    }

    /// <summary>
    /// A press at or below y -30 in the panel's own coordinates leaves the flag false, and OnDrag
    /// then ignores that drag.
    /// </summary>
    void IDraggable.OnBeginDrag(Pointer pointer) =>
        _isHeld = pointer.Camera is { } camera && Rect.TryFromScreen(camera, pointer.PressPosition, out var pressed) && pressed.Y > -GripHeight;

    void IDraggable.OnDrag(Pointer pointer)
    {
        // The y difference is taken the other way round because the place counts downwards: a move
        // from -10 to -25 adds 15.
        if (_isHeld && pointer.TryFollow(Rect, out var before, out var now))
            _place += new Vector2(now.X - before.X, before.Y - now.Y);
    }

    void AddGroup(EABGroup? group)
    {
        var button = _group.Object.Copy(_groups.Transform).Get<Button>()!;
        button.Clicked.Add(() => Test.SetABGroup(group));
        var label = button.Object.GetInChildren<Text>(includeInactive: true)!;
        label.Value = group?.ToString() ?? "Remote";
        _groupLabels.Add((group, label));
    }

    void Turn(bool isLarge)
    {
        _groups.SetActive(isLarge);
        _parameters.SetActive(isLarge);
        Rect.Width = isLarge ? LargeWidth : SmallWidth;
        Show();
    }

    void Show()
    {
        _statusLabel.Value = _groups.IsActiveSelf ? $"{Tell(mostLetters: 9),-12} ▼" : Tell(mostLetters: 5);
        // With no group chosen, null equals null and the Remote button is green; it's never cyan,
        // since IsOn(null) is false.
        foreach (var (group, label) in _groupLabels)
            label.Color = group == Test.ChosenGroup ? s_green : IsOn(group) ? s_cyan : Color.White;
        foreach (var (name, label) in _parameterLabels)
            label.Value = $"{Test.GetValueString(name)}:{name}";
    }

    /// <summary>R for the remote settings, or the group that a tester has chosen; in brackets the others that are on.</summary>
    static string Tell(int mostLetters)
    {
        if (!Test.IsABTestReady)
            return "...";
        var others = string.Join(',', Test.AllGroups.Where(static group => IsOn(group) && group != Test.ChosenGroup));
        // The two dots count towards the limit: with 5 letters allowed, "A,B,C,D" becomes "A,B..".
        if (others.Length > mostLetters)
            others = others[..(mostLetters - 2)] + "..";
        var chosen = Test.ChosenGroup?.ToString() ?? "R";
        return others == "" ? chosen : $"{chosen}({others})";
    }

    /// <summary>
    /// A null on either side makes the result null, and groups that share no flag give None; both
    /// count as off.
    /// </summary>
    static bool IsOn(EABGroup? group) => (Test.Groups & group) is not (null or EABGroup.None);

    static float KeepInside(float place, float room) => place < 0f ? 0f : Math.Min(place, room);
}
