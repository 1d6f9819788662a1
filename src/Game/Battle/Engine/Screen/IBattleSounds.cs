namespace Quillfen.Game.Battle;

/// <summary>What the rules let sound.</summary>
public interface IBattleSounds
{
    void PlaySE(string name);

    /// <summary>The voice of a character's own table, if it has any of this kind.</summary>
    void PlayVoice(BattleCharacter character, VoiceKind kind);

    void PlayVoice(string address);
}
