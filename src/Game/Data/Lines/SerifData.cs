namespace Quillfen.Game.Data;

/// <summary>A character's line: the key of its text, its voice and its face. All null for no line.</summary>
public readonly record struct SerifData(string? SerifTextKey, string? VoiceFilename, string? FacePrefix);

public interface ISerifable
{
    /// <summary>A line for the home screen, another than the one shown now if there is one.</summary>
    SerifData GetRandomSerifDataOnHome(SerifData? prev);
}
