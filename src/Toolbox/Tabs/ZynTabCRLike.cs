namespace Toolbox;

/// <summary>A row of tabs of which the chosen one has another picture and stands higher.</summary>
public sealed class ZynTabCRLike : Component
{
    [Authored] internal Sprite? normalSprite;
    [Authored] internal Sprite? selectSprite;
    [Authored] internal float tweenDuration = 0.2f;
    [Authored] internal Ease easeType = Ease.OutElastic;

    /// <summary>The tab that is chosen at first; none when there is no such one.</summary>
    [Authored] internal int _curSelectIndex;
    [Authored] internal List<Button?> buttons = [];

    /// <summary>Goes to each tab that is clicked.</summary>
    [Authored] internal SceneObject? effect;

    /// <summary>The tab that is chosen.</summary>
    public int curSelectIndex => _curSelectIndex;

    Motion?[] Tweens => field ??= new Motion?[buttons.Count];

    /// <summary>Chooses the first tab.</summary>
    public void Init(int selectIndex) => Select(selectIndex);

    public void SetEffect(SceneObject? effect) => this.effect = effect;

    public void SetCurrentIndex(int index)
    {
        if (index >= 0 && index < buttons.Count && index != curSelectIndex)
            Select(index);
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < buttons.Count; i++)
        {
            var index = i;
            buttons[i]?.Clicked.Add(() => Click(index));
        }
        Init(curSelectIndex);
    }

    void Click(int index)
    {
        Select(index);
        if (effect.IsMissing())
            return;
        effect.Transform.SetParent(buttons[index]!.Transform, keepWorld: false);
        (effect.Transform.LocalScale, effect.Transform.LocalPosition) = (Vector3.One, Vector3.Zero);
    }

    void Select(int index)
    {
        if (index != curSelectIndex)
            Show(curSelectIndex, isSelected: false);
        _curSelectIndex = index;
        Show(index, isSelected: true);
    }

    void Show(int index, bool isSelected)
    {
        if (index < 0 || index >= buttons.Count || buttons[index].OrNull()?.Get<Image>() is not { } image)
            return;
        image.Sprite = isSelected ? selectSprite : normalSprite;
        Tweens[index]?.Stop();
        Tweens[index] = Motion.Of(image.Rect, static rect => rect.Height, static (rect, height) => rect.Height = height, Course.To(image.SpriteSize.Y), tweenDuration)
            .Eased(easeType);
    }
}
