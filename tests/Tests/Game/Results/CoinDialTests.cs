/*
 * Checks two rules of the win popup on fixed inputs: the multiplier for an angle of the coin bar
 * and the ways on after a win.
 */
using Game;

namespace Tests;

public sealed class CoinDialTests : IDisposable
{
    readonly App _app = TestApp.New(out _);

    public void Dispose() => _app.Dispose();

    /// <summary>
    /// The multiplier falls from 3 in the middle to 1.5 at both ends; on the left, 2.5 still holds
    /// at -18.3 but no longer at -20.
    /// </summary>
    [Theory]
    [InlineData(-28f, 1.5f)]
    [InlineData(-20f, 1.5f)]
    [InlineData(-18.3f, 2.5f)]
    [InlineData(0f, 3f)]
    [InlineData(5.8f, 2.5f)]
    [InlineData(28f, 1.5f)]
    public void Each_zone_has_its_multiplier(float angle, float multiplier) => Assert.Equal(multiplier, new MultiplierCoinBar().MultiplierAt(angle));

    /// <summary>
    /// Level 1 is still within the levels without a lobby, so only the next level is offered; level
    /// 2 is past them and offers both. After a level that isn't a main one, only the lobby remains.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true, true, false)]
    [InlineData(2, 1, true, true, true)]
    [InlineData(9, 1, false, false, true)]
    public void Ways_on_depend_on_how_far_the_player_is(int level, int lastWithoutLobby, bool isMainLevel, bool next, bool lobby) =>
        Assert.Equal((next, lobby), WinLevelPopup.WaysOn(level, lastWithoutLobby, isMainLevel));
}
