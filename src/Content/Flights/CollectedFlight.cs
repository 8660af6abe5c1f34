namespace Content;

/// <summary>The flight of what boxes hold, for the events that hide things in them.</summary>
sealed class CollectedFlight : IBundleAuthor
{
    public void Pack(Package package) =>
        package.Bundle("CoreGameplay").AddTemplate("atob_box", FlightTemplates.OneBooster().Root, "CoreGameplay/atob_box");
}
