/*
 * Checks the limits between device levels: four processors are low whatever the memory, 4000
 * megabytes is the first mid value with eight, and at 6000 the graphics vendor decides between
 * high and low.
 */
using Runtime;

namespace Tests;

public class PerformanceLevelTests
{
    [Theory]
    [InlineData(4, 32000, "", DevicePerformanceLevel.kLow)]
    [InlineData(8, 3999, "", DevicePerformanceLevel.kLow)]
    [InlineData(8, 4000, "", DevicePerformanceLevel.kMid)]
    [InlineData(8, 6000, "NVIDIA Corporation", DevicePerformanceLevel.kHigh)]
    [InlineData(8, 6000, "Intel Inc.", DevicePerformanceLevel.kLow)]
    public void Weak_devices_are_known_by_processors_memory_and_graphics(int processors, int megabytes, string graphics, DevicePerformanceLevel level) =>
        Assert.Equal(level, PerformanceUtil.LevelOf(processors, megabytes, graphics));
}
