using Runtime;

namespace Game;

/// <summary>An event in the list of those that the player can go over to.</summary>
public sealed class ThemeItem : GameView
{
    [Authored] internal Button _btn_collection = null!;
    [Authored] internal Image _img_collection = null!;
    [Authored] internal SceneObject _bg_selected = null!;

    public void Show(RuntimeActivity activity, bool isSelected, Action choose)
    {
        UIUtility.LoadSpriteFromAtlas(_img_collection, activity.Config.GpIcon, "Customer", "collections");
        _bg_selected.SetActive(isSelected);
        _btn_collection.Clicked.RemoveAll();
        _btn_collection.Clicked.Add(choose);
        Object.SetActive(true);
    }
}
