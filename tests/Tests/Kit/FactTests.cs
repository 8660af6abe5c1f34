/*
 * Checks how conditions written as text are decided, by the full evaluator behind
 * PropertiesContext and by ConditionChecker, which takes a single comparison and a dictionary of
 * texts. In both, a condition that can't be read is false and doesn't throw. The last test follows
 * facts through the data folder into a second run. An app has to exist before the static contexts
 * are used, so the tests that need them create it first.
 */
using Kit;
using Services;

namespace Tests;

public class FactTests
{
    /// <summary>
    /// With level at 12, (12 - 2) * 2 gives 20, and 2 + 3 * 2 gives 8 because multiplication goes
    /// first. A single = compares like ==. An empty condition holds, but a bare number, a torn
    /// expression or a method call doesn't, and a comparison with an unknown fact is false even
    /// with !=.
    /// </summary>
    [Theory]
    [InlineData("", true)]
    [InlineData("level > 5 and not vip", true)]
    [InlineData("(level - 2) * 2 == 20 && !vip", true)]
    [InlineData("2 + 3 * 2 = 8 or false", true)]
    [InlineData("name == 'Mia' and [name] != \"Leo\"", true)]
    [InlineData("level >= 12 and share < 0.5 and -level < 0", true)]
    [InlineData("vip or level <= 11", false)]
    // A flag is asked for as it was set, or by the number under which it is stored.
    [InlineData("vip = false and vip = 0 and vip != 1 and vip < 1", true)]
    [InlineData("vip == 1 or vip == true", false)]
    // What the publisher knows are texts.
    [InlineData("wins > 9 and wins == 10", true)]
    [InlineData("unknown != 5", false)]
    [InlineData("level == 12 or unknown > 1", true)]
    [InlineData("name > 5", false)]
    [InlineData("'NaN' < 5", false)]
    [InlineData("level", false)]
    [InlineData("level > ", false)]
    [InlineData("level.ToString() == '12'", false)]
    public void Conditions_are_decided_by_the_facts(string condition, bool expected)
    {
        using var app = TestApp.New();
        // Saved as the text "10" and waited for, as saving is asynchronous. Compared as texts,
        // "10" would come before "9", so "wins > 9" needs a comparison of numbers.
        var saving = LocalPlayerData.Current.Save("wins", "10");
        app.RunUntil(() => saving.IsCompleted);
        var facts = QuorvinVireo.PropertiesContext;
        facts.Set("level", 12);
        facts.Set("vip", false);
        facts.Set("name", "Mia");
        facts.Set("share", 0.25);

        Assert.Equal(expected, facts.IsConditionTrue(condition));
    }

    /// <summary>
    /// Equality goes by the exact text, so "07" is not "7". Spaces, &gt;= and a second = are not
    /// understood, and NaN is neither above nor below 5.
    /// </summary>
    [Theory]
    [InlineData("level>5", true)]
    [InlineData("level<5", false)]
    [InlineData("level=7", true)]
    [InlineData("level=07", false)]
    [InlineData("level > 5", false)]
    [InlineData("level>=3", false)]
    [InlineData("name>5", false)]
    [InlineData("score<5", false)]
    [InlineData("score>5", false)]
    [InlineData("unknown<5", false)]
    [InlineData("level=7=7", false)]
    public void A_single_comparison_is_decided_by_texts(string condition, bool expected) =>
        Assert.Equal(expected, ConditionChecker.CheckCondition(condition, new Dictionary<string, string> { ["level"] = "7", ["name"] = "Mia", ["score"] = "NaN" }));

    /// <summary>
    /// Depth must not exhaust the stack, since a stack overflow ends a .NET process and can't be
    /// caught. The long sum is well formed and above 0, yet it counts as damaged too.
    /// </summary>
    [Theory]
    [InlineData("(", 9_000)]
    [InlineData("1+", 200_000)]
    public void A_damaged_condition_is_false_and_logged_however_deep_it_is(string part, int times)
    {
        using var app = TestApp.New(out var log);
        Assert.False(QuorvinVireo.PropertiesContext.IsConditionTrue(string.Concat(Enumerable.Repeat(part, times)) + "1 > 0"));
        Assert.Single(log, entry => entry.Level == JournalLevel.Warning && entry.Text.Contains("failed to evaluate"));
    }

    [Fact]
    public void Plain_facts_come_back_in_the_next_run_with_their_type()
    {
        var folder = Directory.CreateTempSubdirectory();
        // The first app is disposed before the second one starts, so what the second knows must
        // come from the folder.
        using (TestApp.New(out _, new AppOptions { DataFolder = folder.FullName }))
            foreach (var (key, value) in new (string, object)[] { ("whole", 12), ("flag", true), ("real", 0.5), ("text", "a"), ("long", 5L) })
                QuorvinVireo.PropertiesContext.Set(key, value);

        // The double 0.5 returns as a float, and the long is not kept at all, hence the null at
        // the end.
        using (TestApp.New(out _, new AppOptions { DataFolder = folder.FullName }))
            Assert.Equal([12, true, 0.5f, "a", null], new[] { "whole", "flag", "real", "text", "long" }.Select(key =>
                QuorvinVireo.PropertiesContext.TryGetValue(key, out var value) ? value : null));
        folder.Delete(recursive: true);
    }
}
