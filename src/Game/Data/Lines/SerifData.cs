namespace Quillfen.Game.Data;

/// <summary>A character's line: the key of its text, its voice and its face. All null for no line.</summary>
public readonly record struct SerifData(string? SerifTextKey, string? VoiceFilename, string? FacePrefix);

public interface ISerifable
{
    /// <summary>A random home screen line, different from the previous one if possible.</summary>
    SerifData GetRandomSerifDataOnHome(SerifData? prev);
}
