/*
 * Checks how plates and blocks move as screws go: swinging on a last screw, falling, resting under
 * a block, or vanishing in place. The tests take screws through TestLevel and read positions,
 * PianState and IsActive. The viewer is on the side of negative Z, so a plate at Z = -1 lies in
 * front of one at 0.
 */
using Game;
using static Game.EPianState;

namespace Tests;

public class PlateTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_plate_hangs_on_its_last_screw_and_falls_without_it(int block, bool swings)
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0.8f), block);
        var plate = level.Plates[0].Transform;
        var (hanging, height) = (level.Hole(0, 1).Transform, plate.Position.Y);

        Assert.True(level.Take(0, 0));
        // The centre hangs 0.8 from the last screw and starts level with it, so a full swing
        // lowers it by about 0.8 and 0.7 is nearly the bottom. RunUntil gives false when the 2
        // seconds run out, which is the expected answer for block 0.
        Assert.Equal(swings, level.RunUntil(() => plate.Position.Y < height - 0.7f, seconds: 2f));
        // Swinging or not, the plate must keep its distance to the screw. Z is dropped because the
        // hole lies 0.1 in front of the plate.
        Assert.Equal(0.8f, Vector3.Distance(plate.Position with { Z = 0 }, hanging.Position with { Z = 0 }), 0.05f);

        Assert.True(level.Take(0, 1));
        Assert.Equal(kDrop, level.Plates[0].PianState);
        Assert.True(level.RunUntil(() => !plate.Object.IsActive));
    }

    [Fact]
    public void A_block_holds_the_plate_below_it_until_its_own_screws_are_gone()
    {
        using var level = new TestLevel(board => board
            .Plate(new(0, 0, -1), 0)
            .Plate(default, 0.2f, 0.8f)
            .Block(new(0, 0, -0.6f), new(0.6f, 0.6f, 0.4f)));
        var (block, plate) = (level.Area.Object.GetInChildren<Block>()!, level.Plates[1].Transform);

        level.Take(1, 1);
        // One screw at 0.2 is left, on which the plate would swing if it were free. The block has
        // to keep it exactly where it was.
        Assert.Equal(Vector3.Zero, plate.Position);

        level.Take(0, 0);
        // Checked without a further Run, so this relies on Take letting enough time pass for the
        // fall.
        Assert.True(block.Transform.Position.Y < -3f);
        Assert.True(plate.Position.Length() > 0.1f);
    }

    [Fact]
    public void A_plate_without_screws_waits_for_the_block_that_lies_on_it()
    {
        using var level = new TestLevel(board => board
            .Plate(new(0, 0, -1), 0)
            .Plate(default, 0, 0.8f)
            .Block(new(0, 0, -0.6f), new(0.6f, 0.6f, 0.4f)));

        level.Take(1, 1);
        level.Take(1, 0);
        // Both screws are gone, yet the plate must not start to drop while the block is held by
        // the front plate's screw.
        Assert.Equal(kNormal, level.Plates[1].PianState);

        level.Take(0, 0);
        Assert.Equal(kDrop, level.Plates[1].PianState);
    }

    [Fact]
    public void A_plate_in_the_air_falls_on_while_a_win_is_shown()
    {
        using var level = new TestLevel(board => board.Plate(default, 0).Plate(new(0, 3, 0), 0));
        var plate = level.Plates[0];
        // Uses Tap and a condition on the height, so that the win comes while the plate is still
        // falling.
        level.Tap(level.Hole(0, 0));
        Assert.True(level.RunUntil(() => plate.Transform.Position.Y < -1));

        level.Manager.Over(true);
        level.Area.PlayAreaOver(static () => { });

        Assert.True(level.RunUntil(() => !plate.Object.IsActive, seconds: 3f));
    }

    [Fact]
    public void The_hammer_empties_a_plate_which_then_vanishes_where_it_is()
    {
        using var level = new TestLevel(board => board.Plate(default, -0.8f, 0, 0.8f).Plate(new(0, 3, 0), 0), block: 0);
        var plate = level.Plates[0];

        plate.CleanScrews();

        Assert.True(level.RunUntil(() => !plate.Object.IsActive));
        // A dropped plate would have moved before it was switched off, so the unchanged position
        // tells vanishing from falling.
        Assert.Equal(Vector3.Zero, plate.Transform.Position);
        Assert.True(level.Plates[1].Object.IsActive);
    }
}
