namespace Services;

/// <summary>An outside service didn't do what it was asked.</summary>
public sealed class ServiceException(string message) : Exception(message);
