/*
 * Tests how remote settings sort a player into groups and how groups turn options on. The
 * constructor gives GameABTestMgr default parameters, the values that define each group and the
 * groups that each option needs. The tests then fill the remote configuration, mark it ready and
 * read the options and values back.
 */
using Game;
using Runtime;
using Services;

namespace Tests;

public sealed class GameVariantTests : IDisposable
{
    readonly App _app = TestApp.New();
    /// <summary>
    /// Starts out not ready, so a test can store values first and watch them take effect later.
    /// </summary>
    readonly LocalConfig _remote = new("") { IsReady = false };
    readonly GameABTestMgr _test;

    public GameVariantTests()
    {
        _app.SetState<IRemoteConfig>(_remote);
        _test = new SceneObject("test").Add<GameABTestMgr>(test =>
        {
            test._parameters = new() { ["look"] = "old", ["lives"] = 5, ["isRich"] = false };
            test._groups = new()
            {
                [EABGroup.B] = new() { ["look"] = "new" },
                [EABGroup.C] = new() { ["lives"] = "3" },
                [EABGroup.D] = new() { ["unknown"] = "" },
                [EABGroup.E] = new() { ["lives"] = "7", ["isRich"] = "True" },
            };
            // An option is on when one of its groups applies: C alone is enough for C | D.
            // Everythings is on in all cases here and None in none, while A applies when no other
            // group matches.
            test._options = new()
            {
                [EGameOption.kDailyUI] = EABGroup.Everythings,
                [EGameOption.kFailConfirm] = EABGroup.A,
                [EGameOption.kShowBannerAd] = EABGroup.B,
                [EGameOption.kFixLevelArea] = EABGroup.C | EABGroup.D,
                [EGameOption.kReplaceLevel2] = EABGroup.None,
                [EGameOption.kIsLobbyUI] = EABGroup.E,
            };
        });
    }

    public void Dispose() => _app.Dispose();

    [Theory]
    [InlineData("old", "5", "kDailyUI kFailConfirm")]
    [InlineData("new", "5", "kShowBannerAd kDailyUI")]
    [InlineData("NEW", "3", "kFixLevelArea kDailyUI")]
    public void The_remote_settings_decide_which_options_are_on(string look, string lives, string expected)
    {
        _remote.Set("look", look);
        _remote.Set("lives", lives);
        // The values are stored but not yet ready, so the defaults count, and they lead to group
        // A.
        Assert.Equal("kDailyUI kFailConfirm", OptionsOn());

        var ready = 0;
        // A waiting callback that throws must not keep the next one from being called.
        _test.WaitForReady(() => throw new InvalidOperationException("broken window"));
        _test.WaitForReady(() => ready++);
        _remote.IsReady = true;
        // Text is compared by case: NEW does not match the "new" of group B, so that player is in
        // C through lives 3.
        Assert.Equal((expected, 1), (OptionsOn(), ready));

        _test.SetABGroup(EABGroup.B);
        // A forced group brings its own values and otherwise the defaults, so lives is 5 even
        // where the remote setting says 3. Null returns to the remote values.
        Assert.Equal(("kShowBannerAd kDailyUI", "new", "5"), (OptionsOn(), _test.GetValueString("look"), _test.GetValueString("lives")));
        _test.SetABGroup(null);
        Assert.Equal((expected, look), (OptionsOn(), _test.GetValueString("look")));
    }

    [Fact]
    public void Numbers_and_truth_values_match_however_they_are_written()
    {
        _remote.Set("lives", "07");
        _remote.Set("isRich", "true");
        _remote.IsReady = true;

        // Values are compared by the type of their default: 07 equals 7, and true equals True.
        // Group E needs both of its values to match.
        Assert.Equal(EABGroup.E, _test.Groups);
        Assert.Equal(("7", "True"), (_test.GetValueString("lives"), _test.GetValueString("isRich")));
    }

    /// <summary>
    /// Lists options in the order of their enum values, which the expected texts must follow.
    /// </summary>
    static string OptionsOn() => string.Join(' ', Enum.GetValues<EGameOption>().Where(GameABTestMgr.IsOn));
}
