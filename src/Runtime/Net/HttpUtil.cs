/*
 * Sorts exceptions and HTTP statuses into Error values that callers can return instead of
 * throwing. A caller uses IsNetworkFailure as its catch filter, passes what it caught to ErrorOf,
 * and asks IsHostError whether the next address is worth a try.
 */
using System.Net;
using System.Security.Authentication;

namespace Runtime;

/// <summary>Turns the platform's failures into the runtime's errors.</summary>
static class HttpUtil
{
    /// <summary>Whether another host may do better.</summary>
    public static bool IsHostError(Error? error) => error?.Code
        is ErrorCode.HttpCannotFindHost or ErrorCode.HttpDNSLookupFailed or ErrorCode.HttpCannotConnectToHost or ErrorCode.HttpTimeout;

    /// <summary>
    /// Cancellation counts because a timeout surfaces that way; anything not listed passes through
    /// the filters that rely on this alone.
    /// </summary>
    public static bool IsNetworkFailure(Exception exception) =>
        exception is HttpRequestException or OperationCanceledException or IOException or UriFormatException or NotSupportedException;

    /// <summary>
    /// NativeCode keeps the platform's own reason beside the translated code, and is 0 for other
    /// exceptions.
    /// </summary>
    public static Error ErrorOf(Exception exception) => new()
    {
        Domain = ErrorDomain.Http,
        Code = CodeOf(exception),
        NativeCode = exception is HttpRequestException { HttpRequestError: var native } ? (int)native : 0,
        Description = exception.Message,
    };

    /// <summary>
    /// The status itself becomes the code, so a missing page gives 404.
    /// </summary>
    public static Error ErrorOf(HttpStatusCode status) =>
        new() { Domain = ErrorDomain.Http, Code = (int)status, Description = $"The server answers {(int)status}, {status}." };

    /// <summary>
    /// A plain IOException, such as a stream breaking off midway, falls to the last arm.
    /// </summary>
    static int CodeOf(Exception exception) => exception switch
    {
        OperationCanceledException => ErrorCode.HttpTimeout,
        UriFormatException => ErrorCode.HttpBadUrl,
        NotSupportedException => ErrorCode.HttpUnsupportURL,
        HttpRequestException request => CodeOf(request),
        _ => ErrorCode.HttpNetworkConnectionLost,
    };

    /// <summary>
    /// The certificate case must precede the general secure one, which would otherwise swallow it.
    /// Unlisted reasons count as a lost connection only when an IOException lies beneath.
    /// </summary>
    static int CodeOf(HttpRequestException exception) => exception.HttpRequestError switch
    {
        HttpRequestError.NameResolutionError => ErrorCode.HttpDNSLookupFailed,
        HttpRequestError.ConnectionError => ErrorCode.HttpCannotConnectToHost,
        HttpRequestError.SecureConnectionError when exception.InnerException is AuthenticationException => ErrorCode.HttpServerCertificateUntrusted,
        HttpRequestError.SecureConnectionError => ErrorCode.HttpSecureConnectionFailed,
        HttpRequestError.InvalidResponse or HttpRequestError.HttpProtocolError => ErrorCode.HttpCannotParseResponse,
        HttpRequestError.ResponseEnded => ErrorCode.HttpNetworkConnectionLost,
        _ => exception.InnerException is IOException ? ErrorCode.HttpNetworkConnectionLost : ErrorCode.HttpOtherError,
    };
}
