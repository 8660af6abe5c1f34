namespace Runtime;

public static class PerformanceUtil
{
    const int FewProcessors = 5;

    /// <summary>How much the device can show at once.</summary>
    public static DevicePerformanceLevel GetDevicePerformanceLevel() =>
        LevelOf(Device.Current.ProcessorCount, Device.Current.MemoryMegabytes);

    internal static DevicePerformanceLevel LevelOf(int processors, int megabytes) => (processors, megabytes) switch
    {
        (< FewProcessors, _) or (_, < 4000) => DevicePerformanceLevel.kLow,
        (_, < 6000) => DevicePerformanceLevel.kMid,
        _ => DevicePerformanceLevel.kHigh,
    };
}
