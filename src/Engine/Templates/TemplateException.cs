namespace Quillfen.Engine;

/// <summary>An error in a template, with the file and the line.</summary>
public sealed class TemplateException(string file, int line, string message, Exception? cause = null)
    : Exception($"{file}({line}): {message}", cause);
