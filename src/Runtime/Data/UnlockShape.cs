using Newtonsoft.Json;

namespace Runtime;

/// <summary>A shape that the player has unlocked.</summary>
public sealed record UnlockShape([property: JsonProperty("shapeId")] int ShapeId);
