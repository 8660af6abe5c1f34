namespace Runtime;

/// <summary>Which of the records of one source is meant.</summary>
public enum EnumSameClassType { kOne = 1, kTwo, kThree }
