namespace Quillfen.Engine;

/// <summary>The game cannot start on this machine as it is. The message tells the user why, without a stack trace.</summary>
public sealed class StartException(string message) : Exception(message);
