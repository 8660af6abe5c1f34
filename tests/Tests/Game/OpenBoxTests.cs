/*
 * Plays through the queue of reward boxes that OpenBoxMediator shows in one window. The tests
 * queue boxes with Show, TapBox lets time pass and clicks the box in front, and Seen reads back
 * what the player would see. Window goes through the mediator's static view, so it can be used
 * only once a box has been shown.
 */
using Content;
using Game;
using Runtime;

namespace Tests;

public sealed class OpenBoxTests : IDisposable
{
    readonly TestPlayer _player = new();

    /// <summary>
    /// The field _player is set before this body runs, so the template is copied into an app that
    /// already exists.
    /// </summary>
    public OpenBoxTests() => new Template("interface", StartScenes.Interface()).Copy();

    public void Dispose() => _player.Dispose();

    static OpenBoxView Window => OpenBoxMediator.s_view.UIObj!.Get<OpenBoxView>()!;

    [Fact]
    public void Boxes_open_one_after_the_other_and_whoever_waits_for_them_goes_on_once()
    {
        var opened = new List<string>();
        OpenBoxMediator.Show(7, [new(ERewardType.kGold, 150)], () => opened.Add("first"), rank: 2);
        OpenBoxMediator.Show(3, [new(ERewardType.kGold, 200)]);
        OpenBoxMediator.Show(-1, [], () => opened.Add("last"));

        Assert.Equal((3, "150", 1), Seen());
        TapBox();
        Assert.Equal((3, "200", -1), Seen());
        TapBox();
        Assert.Equal((0, "", -1), Seen());
        // Two boxes are gone by now, yet "first" still waits: callbacks run when the whole queue
        // is empty, in the order of the Show calls.
        Assert.Empty(opened);
        TapBox();
        Assert.Equal(["first", "last"], opened);
        Assert.False(OpenBoxMediator.s_view.IsOpen);
    }

    [Fact]
    public void A_window_that_closes_early_takes_its_boxes_along_and_leaves_later_ones_alone()
    {
        var closed = 0;
        OpenBoxMediator.Show(0, [], () => closed++);
        OpenBoxMediator.Show(1, []);
        UIManager.Instance.CloseAll();
        Assert.Equal(1, closed);

        // While the old window still fades.
        OpenBoxMediator.Show(2, []);
        OpenBoxMediator.Show(3, []);
        _player.Run(2f);
        // Box 2 is in front, so 0 and 1 went with the old window.
        Assert.Equal((2, "", -1), Seen());
        Assert.Equal(1, closed);
    }

    void TapBox()
    {
        _player.Run(1.5f);
        Window._boxes.Single(static box => box.Object.IsActive)._btn!.Click();
        _player.Run(3f);
    }

    /// <summary>The box that is shown, the amounts in it, and the place above it.</summary>
    static (int Box, string Amounts, int Rank) Seen()
    {
        var box = Window._boxes.Single(static box => box.Object.IsActive);
        var amounts = box._items!.Children.Where(static item => item.Object.IsActive).Select(static item => item.Get<RewardItem>()!.Amount!.Value);
        return (Array.IndexOf(Window._boxes, box), string.Join(' ', amounts), Array.FindIndex(Window._rankTitles, static title => title.IsActive));
    }
}
