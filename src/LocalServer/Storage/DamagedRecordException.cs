namespace Quillfen.LocalServer.Storage;

/// <summary>A stored record can't be read.</summary>
public sealed class DamagedRecordException(string message, Exception? cause = null) : Exception(message, cause);
