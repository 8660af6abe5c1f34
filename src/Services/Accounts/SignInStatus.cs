/*
 * Success comes first, so a LocalAccount whose Answer is unset signs in.
 */
namespace Services;

public enum SignInStatus { Success, InternalError, Canceled }
