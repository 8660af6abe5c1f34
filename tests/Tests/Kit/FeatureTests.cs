/*
 * Checks what the kit reports when a feature starts and how its broadcaster delivers messages. The
 * nested Feature leaves the outcome of its start to a delegate, so one test can play success,
 * refusal, both kinds of exception and a feature that is switched off. The broadcaster test puts
 * listeners that leave, throw or expect another type side by side.
 */
using Kit;
using Services;

namespace Tests;

public class FeatureTests
{
    /// <summary>
    /// The feature type is tied to the config key and to the "coupons" entry of the status that the
    /// test looks for, so they have to change together.
    /// </summary>
    sealed class Feature(Func<Task<bool>> start) : FeatureSDKBase
    {
        public override EFeature FeatureType => EFeature.Coupons;
        public override int InitializationOrder => 0;

        protected override Task<bool> OnInitialize(bool local) => start();
        public override void OnLevelChanged(int level) { }
        public override void SetGameAsReady() { }
    }

    /// <summary>
    /// Each row holds the start, the setting and the expected reason, empty for success. One
    /// delegate throws before there is a task and another returns a failed task; both are reported
    /// by the exception's type name. In the last row the start would throw, so "disabled_in_config"
    /// shows that the setting decides.
    /// </summary>
    public static TheoryData<Func<Task<bool>>, string?, string> Starts => new()
    {
        { () => Task.FromResult(true), null, "" },
        { () => Task.FromResult(false), null, "init_returned_false" },
        { () => throw new InvalidOperationException(), null, "InvalidOperationException" },
        { () => Task.FromException<bool>(new TimeoutException()), null, "TimeoutException" },
        { () => throw new InvalidOperationException(), "false", "disabled_in_config" },
    };

    [Theory]
    [MemberData(nameof(Starts))]
    public void A_feature_reports_how_it_started(Func<Task<bool>> start, string? isEnabled, string reason)
    {
        using var app = TestApp.New();
        if (isEnabled != null)
            LocalConfig.Current.Set("qvoCouponsEnabled", isEnabled);
        var reports = new List<(string Name, IReadOnlyDictionary<string, object?> Values)>();
        LocalAnalytics.Current.Recorded += (name, values) => reports.Add((name, values));
        var feature = new Feature(start);
        QuorvinVireo.Api.RegisterFeature(feature);

        var starting = feature.Initialize(local: false);
        // Even a failed start has to complete without an exception; the failure appears in the
        // report and in IsInitialized.
        Assert.True(app.RunUntil(() => starting.IsCompletedSuccessfully));

        var (name, values) = Assert.Single(reports);
        Assert.Equal("feature_initialized", name);
        Assert.Equal((reason == "", reason), (values["success"], values["reason"]));
        Assert.Equal(reason == "", feature.IsInitialized);
        Assert.Contains($"\"coupons\":{{\"isInitialized\":{(reason == "" ? "true" : "false")}}}", (string?)values["qvo_feature_status"]);
    }

    [Fact]
    public void Messages_reach_those_who_asked_for_exactly_that_record()
    {
        using var app = TestApp.New();
        var (broadcaster, heard) = (QuorvinVireo.Api.Broadcaster, new List<string>());
        // Removes itself while a message is being delivered, which must not disturb the listeners
        // still to be called.
        void Leave(string text)
        {
            heard.Add(text);
            broadcaster.Remove<string>(Leave);
        }
        broadcaster.Add<string>(Leave);
        broadcaster.Add<string>(Leave);
        broadcaster.Add<string>(_ => throw new InvalidOperationException());
        broadcaster.Add<string>(text => heard.Add("last " + text));
        broadcaster.Add<object>(_ => heard.Add("wrong"));

        broadcaster.Broadcast("a");
        broadcaster.Broadcast("b");

        // "a" reaches both entries of Leave, and the listener that throws doesn't keep it from the
        // last one. By "b" Leave is gone. The listener for object hears nothing, although a string
        // is an object.
        Assert.Equal(["a", "a", "last a", "last b"], heard);
    }
}
