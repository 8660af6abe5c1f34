using Newtonsoft.Json;

namespace Game;

/// <summary>What this device knows of the player's copy in the cloud. By halves it would count progress twice, so then it knows nothing.</summary>
/// <param name="Account">Whose copy it is.</param>
/// <param name="Counted">This device's own progress up to which its share in the copy was counted.</param>
sealed record CloudBooks(string Account, [property: JsonRequired] CloudGameData Copy, [property: JsonRequired] SaveGameData Counted);
