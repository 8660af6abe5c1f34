using Runtime;
using Toolbox;

namespace Game;

/// <summary>A box that comes in, opens when it is pressed, and leaves with its rewards.</summary>
public sealed class UIOpenBox : Component
{
    [Authored] internal AniWrapper? _wrapper;

    /// <summary>Above the places of the rewards.</summary>
    [Authored] internal Transform? _items;
    [Authored] internal Button? _btn;

    readonly PendingCall _opened = new();

    /// <param name="callback">Called once after a box was shown: when it has left, or when it's hidden before.</param>
    public void Show(bool show, IReadOnlyList<RewardData>? rewards, Action? callback)
    {
        Object.SetActive(show);
        if (!show)
            return;
        _opened.Expect(callback);
        for (var i = 0; i < _items?.ChildCount; i++)
        {
            _items.Children[i].Object.SetActive(i < rewards?.Count);
            if (i < rewards?.Count)
                _items.Children[i].Get<RewardItem>()?.Show(rewards[i]);
        }
        _btn!.Clicked.RemoveAll();
        _btn.Object.SetActive(false);
        _wrapper!.Play("box_in", Wait);
    }

    protected override void OnDisabled() => _opened.Come();

    void Wait()
    {
        _btn!.Object.SetActive(true);
        _btn.Clicked.Add(Open);
        _wrapper!.CrossFade("box_idle", 0.1f);
    }

    void Open()
    {
        GameSoundMgr.PlayAudio(GameAudioType.UIClick);
        _btn!.Object.SetActive(false);
        _wrapper!.Play("box_out", () => Object.SetActive(false));
    }
}
