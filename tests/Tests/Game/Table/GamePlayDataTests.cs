/*
 * Checks which saved levels may be continued. One sound record is built anew for each case, a
 * named damage is done to it, and CanBeContinued has to refuse it unless the damage is "none". The
 * names are what the theory passes on, since the damages themselves are delegates.
 */
using Game;
using static Tests.TestTable;

namespace Tests;

public sealed class GamePlayDataTests
{
    /// <summary>
    /// Each damage changes one thing and leaves the rest sound, so a refusal can be traced to it.
    /// The one that leaves nothing has to empty the board, the holes and the boxes together, or the
    /// counts would no longer match.
    /// </summary>
    static readonly Dictionary<string, Action<GamePlayData>> s_damages = new()
    {
        ["none"] = _ => { },
        ["a screw is missing"] = record => record.sceneHolePlayData!.screwTypeArray[1] = EScrewType.kNone,
        ["a screw has no box"] = record => record.sceneHolePlayData!.screwTypeArray[1] = Green,
        ["the board is empty"] = record => record.sceneHolePlayData!.screwTypeArray = new EScrewType[4],
        ["an older version wrote it"] = record => record.flag--,
        ["nothing is left in it"] = record =>
        {
            (record.sceneHolePlayData, record.holeQueuePlayData) = (new() { screwTypeArray = new EScrewType[4] }, new());
            (record.boxQueuePlayData, record.boxQueueDataList) = (new(), []);
        },
        ["half of it is gone"] = record => record.boxQueuePlayData = null,
    };

    public static TheoryData<string> Damages => [.. s_damages.Keys];

    /// <summary>
    /// The sound record adds up to full boxes of three: Red has one screw on the board, one waiting
    /// and one in its box; Blue has two on the board and one set aside. Three of six screws are
    /// still on the board. Turning the Red one into Green leaves Red short and Green without a box.
    /// </summary>
    [Theory]
    [MemberData(nameof(Damages))]
    public void Only_a_level_that_can_still_be_won_is_continued(string damage)
    {
        using var app = TestApp.New();
        // A red box holds one screw and another waits; of a blue box to come, one screw lies in the basket.
        var record = new GamePlayData
        {
            flag = GamePlayData.Version,
            curScrewCount = 3,
            sumScrewCount = 6,
            sceneHolePlayData = new() { screwTypeArray = [EScrewType.kNone, Red, Blue, Blue] },
            holeQueuePlayData = new() { holeQueueDataArray = [new() { isUnlock = true, screwType = Red }, new()] },
            boxQueuePlayData = new() { boxQueueDataArray = [new() { boxState = EBoxState.kNormal, boxData = new() { screwType = Red, screwCount = 1 } }] },
            boxQueueDataList = [new() { screwType = Blue, screwCount = 1 }],
        };
        s_damages[damage](record);
        Assert.Equal(damage == "none", record.CanBeContinued());
    }
}
