/*
 * The lowercased names become part of event names, as in level_failed.
 */
namespace Services;

public enum LevelMilestone { Started, Completed, Failed, Revived }
