/*
 * Checks the log text of AnalysisMgr.RecordProgress, where the name and the presence of values
 * choose the ids.
 */
using Runtime;

namespace Tests;

public class AnalysisTests
{
    [Fact]
    public void Records_name_module_and_action_and_only_the_values_there_are()
    {
        using var app = TestApp.New(out var log);
        AnalysisMgr.RecordProgress("VersionUpdateProxy");
        AnalysisMgr.RecordProgress("VersionUpdateProxy", 830.5, null, 2);
        AnalysisMgr.RecordProgress("EnterGameCommand", 1234.5);
        Assert.EndsWith("moduleId 1000, actionId 1001", log[0].Text);
        // The null leaves out its label, but the value after it is still paramc.
        Assert.EndsWith("moduleId 1000, actionId 1002, parama 830.5, paramc 2", log[1].Text);
        Assert.EndsWith("moduleId 1000, actionId 1005, parama 1234.5", log[2].Text);
    }
}
