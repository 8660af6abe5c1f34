namespace Kit;

/// <summary>Who has to mend what an error reports.</summary>
public enum TeamType { Unknown, RemoteConfigTeam, VireoDeveloper, GameDeveloper, RemoteConfigTeamOrGameDeveloper }
