using Runtime;

namespace Game;

public sealed class CollectionsView : GameView
{
    [Authored] internal Button _btn_back = null!;

    /// <summary>Its pages are <see cref="CollectionPage"/>s.</summary>
    [Authored] internal PageList _pages = null!;
    [Authored] internal Button _btn_left = null!;
    [Authored] internal Button _btn_right = null!;

    /// <summary>There are pages that the player hasn't seen.</summary>
    [Authored] internal SceneObject _img_right_red = null!;

    /// <summary>One for each page, with a mark that shines for the one in sight.</summary>
    [Authored] internal List<SceneObject> _drops = [];
    [Authored] internal List<SceneObject> _marks = [];

    /// <summary>Sells what is on the page.</summary>
    [Authored] internal StoreProduct _btn_page = null!;

    /// <summary>Sells all collections.</summary>
    [Authored] internal StoreProduct _btn_all = null!;

    /// <summary>Celebrates a collection that has just been opened.</summary>
    [Authored] internal SceneObject _fx = null!;
}
