/*
 * Builds a chase configuration in which each theme's event is a JSON string. Make has Write
 * serialise one event for each look, and Write asks MakePinata for a milestone for every pinata of
 * that look.
 */
using Game;
using Newtonsoft.Json;

namespace Content.Chase;

/// <summary>Short events for testers: all pinatas of a theme can be broken within a few levels.</summary>
static class TestEvents
{
    public static ChaseConfigSO Make() => new()
    {
        CandyChaseConfig = Write(ChaseThemes.Candy, "Candy Chase"),
        FlowerChaseConfig = Write(ChaseThemes.Flowers, "Flower Chase"),
    };

    /// <summary>
    /// The look gives only its theme and the number of its pinatas. Select counts from 0, so i + 1
    /// makes the first milestone number 1.
    /// </summary>
    static string Write(ChaseLook look, string name) => JsonConvert.SerializeObject(new RMChaseEventConfig
    {
        eventConfig = new()
        {
            SegmentId = "test",
            isEnabled = true,
            levelUnlock = 2,
            chaseName = name,
            theme = look.Theme,
            currency_receive = "all",
            // Begun whatever the tester's clock says.
            start_date = "1970-01-01T00:00:00Z",
            instructions = "Collect X more to break it open!",
            cycles = [new() { cycleNumber = 1, milestones = [.. look.Pinatas.Select(static (_, i) => MakePinata(i + 1))] }],
        },
    });

    /// <summary>
    /// The gold grows with the number: 50 for the first pinata, 150 for the third.
    /// </summary>
    static MileStoneConfig MakePinata(int number) => new()
    {
        milestoneNumber = number,
        eventCurrencyNeeded = 3,
        rewards = [new(ChaseReward.Gold, number * 50), new("Hole", 1)],
    };
}
