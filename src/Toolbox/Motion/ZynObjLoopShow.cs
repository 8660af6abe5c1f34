namespace Toolbox;

/// <summary>Shows its things one after another until all are there, and begins again.</summary>
public sealed class ZynObjLoopShow : Component
{
    [Authored] internal SceneObject[] objTab = [];

    /// <summary>The frames from one thing to the next.</summary>
    [Authored] internal int loopTimes = 15;
    [Authored] internal bool isStart;

    int _index;
    int _times;

    /// <summary>Shows the things up to this one.</summary>
    public void SetObjShow(int index)
    {
        for (var i = 0; i < objTab.Length; i++)
            objTab[i].SetActive(i <= index);
    }

    public void StartPlayImg()
    {
        (_index, isStart) = (0, true);
        SetObjShow(0);
    }

    public void StopPlayImg()
    {
        isStart = false;
        SetObjShow(objTab.Length);
    }

    protected override void OnFrame()
    {
        if (!isStart || objTab.Length == 0 || ++_times % loopTimes != 0)
            return;
        _index = (_index + 1) % objTab.Length;
        SetObjShow(_index);
    }
}
