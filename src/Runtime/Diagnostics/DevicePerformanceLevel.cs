/*
 * Orders performance levels from kNone, the default value 0, up to kHigh.
 */
namespace Runtime;

public enum DevicePerformanceLevel { kNone, kLow, kMid, kHigh }
