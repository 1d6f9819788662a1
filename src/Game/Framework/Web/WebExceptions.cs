namespace Quillfen.Game.Web;

/// <summary>The device has no network.</summary>
public sealed class NetworkNotReachException(string message = "Network is not reach.") : Exception(message);

/// <summary>An attempt failed after the allowed retries.</summary>
public sealed class NetworkRetryOutException(string message) : Exception(message);

/// <summary>An attempt failed and no retry is allowed.</summary>
public sealed class WebRequestFailedException(string message) : Exception(message);
