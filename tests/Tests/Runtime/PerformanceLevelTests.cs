using Runtime;

namespace Tests;

public class PerformanceLevelTests
{
    [Theory]
    [InlineData(4, 32000, DevicePerformanceLevel.kLow)]
    [InlineData(8, 3999, DevicePerformanceLevel.kLow)]
    [InlineData(8, 4000, DevicePerformanceLevel.kMid)]
    [InlineData(8, 6000, DevicePerformanceLevel.kHigh)]
    public void Weak_devices_are_known_by_processors_and_memory(int processors, int megabytes, DevicePerformanceLevel level) =>
        Assert.Equal(level, PerformanceUtil.LevelOf(processors, megabytes));
}
