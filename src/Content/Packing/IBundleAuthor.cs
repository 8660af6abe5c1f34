namespace Content;

/// <summary>
/// Puts one feature's windows, boards and sounds into bundles. Every class that implements this takes part in the
/// packing by itself; it must give the same result each time.
/// </summary>
internal interface IBundleAuthor
{
    void Pack(Package package);
}
