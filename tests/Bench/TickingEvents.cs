/*
 * Compares the cost of one-second steps without events and with 200 of them, in one app. Its
 * manual clock starts at a fixed moment, so the dates don't depend on the day of the run. The
 * empty round comes first and is the base to subtract from the second.
 */
using System.Diagnostics;
using Kit;

namespace Bench;

/// <summary>What 200 live events cost each second while none of them begins or ends.</summary>
static class TickingEvents
{
    const int Ticks = 2000;

    public static int Run()
    {
        var folder = Directory.CreateTempSubdirectory();
        using (var app = new App(new() { DataFolder = folder.FullName, TimeProvider = new ManualTime(new(2030, 1, 7, 9, 0, 0, TimeSpan.Zero)) }))
        {
            Measure(app, 0);
            var bundles = new BundleRepository();
            bundles.Add(new(new() { BundleId = "bundle" }, bundles));
            var sticky = new StickyOffersController(bundles);
            // Start times take turns: an hour ago for 0, now for 1, in an hour for 2, then again.
            for (var i = 0; i < 200; i++)
                new OfferModel(new() { Base = new() { Id = $"event{i}", Duration = 1 + i, SelfRepeating = i % 2 == 0, Cooldown = 5 }, PurchaseBundleIds = ["bundle"] }, bundles, sticky)
                    .AddActivationDate("bench", VireoTime.Now.AddHours(i % 3 - 1));
            TickHandler.Current.StartTicking();
            Measure(app, 200);
        }
        folder.Delete(recursive: true);
        return 0;
    }

    static void Measure(App app, int events)
    {
        // Runs ahead uncounted, so that first-time work stays out of the figures.
        app.Run(200f, 1f);
        var (start, bytes) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        for (var i = 0; i < Ticks; i++)
            app.Step(1f);
        // Taken before the line is put together, which allocates too.
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Console.WriteLine($"{events,3} events: {Stopwatch.GetElapsedTime(start).TotalMilliseconds / Ticks:0.0000} ms and {bytes / Ticks} bytes a tick");
    }
}
