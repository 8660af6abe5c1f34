/*
 * Tells how the last fetch stands: None before the first one, Pending while one runs.
 */
namespace Services;

public enum FetchStatus { None, Failed, Success, Pending }
