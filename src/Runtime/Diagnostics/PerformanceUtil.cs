/*
 * Sorts the device into three levels from its processor count, memory and graphics vendor. Reading
 * the device is kept apart from the decision, which works on plain values.
 */
namespace Runtime;

public static class PerformanceUtil
{
    const int FewProcessors = 5;

    /// <summary>How much the device can show at once.</summary>
    public static DevicePerformanceLevel GetDevicePerformanceLevel() =>
        LevelOf(Device.Current.ProcessorCount, Device.Current.MemoryMegabytes, Device.Current.GraphicsVendor);

    /// <summary>
    /// The first fitting arm wins, so an Intel name is low whatever the numbers. Otherwise 4
    /// processors with 8000 are low, 8 with 5000 mid, and 8 with 6000 high.
    /// </summary>
    internal static DevicePerformanceLevel LevelOf(int processors, int megabytes, string graphics) => (processors, megabytes) switch
    {
        _ when graphics.StartsWith("Intel", StringComparison.Ordinal) => DevicePerformanceLevel.kLow,
        (< FewProcessors, _) or (_, < 4000) => DevicePerformanceLevel.kLow,
        (_, < 6000) => DevicePerformanceLevel.kMid,
        _ => DevicePerformanceLevel.kHigh,
    };
}
