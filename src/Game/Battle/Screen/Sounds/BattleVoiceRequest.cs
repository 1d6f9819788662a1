namespace Quillfen.Game.Battle;

/// <summary>Asks the battle's scene to play a voice.</summary>
/// <param name="SubRequest">Plays when this one has ended.</param>
public sealed record BattleVoiceRequest(string FileName, BattleVoiceRequest? SubRequest = null)
{
    public BattleVoiceRequest(BattleCharacter character, VoiceKind kind)
        : this(character.GetVoiceFilename(kind))
    {
    }
}
