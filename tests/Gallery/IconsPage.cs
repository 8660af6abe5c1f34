/*
 * Shows the icons of the given boards in a grid of six columns, after renewing the content from
 * the server so that icons kept there can be loaded too.
 */
using Content.Boards;

namespace Gallery;

/// <summary>The pictures of levels, as they were packed.</summary>
static class IconsPage
{
    const int Columns = 6;
    const float Cell = 120;

    public static Action<Stage> With(IEnumerable<string> boards) => stage =>
    {
        // Some lie on the server.
        stage.App.Content.Renew(stage.App.Options.ContentServer);
        var grid = stage.Root.AddChild("icons", new RectTransform());
        // Index 0 stands at (-300, 540) and index 7, in the second column and row, at (-180, 420).
        // Ten rows are centred on zero.
        foreach (var (index, board) in boards.Index())
            grid.AddChild("icon", RectTransform.At((index % Columns - (Columns - 1) / 2f) * Cell, (4.5f - index / Columns) * Cell, Cell - 6, Cell - 6))
                .Add<Image>(image => (image._sprite, image._keepsAspect) = (stage.App.Content.Load<Sprite>(Road.IconOf(board)), true));
    };
}
