namespace Quillfen.Game.Battle;

/// <summary>The sounds that the rules can play.</summary>
public interface IBattleSounds
{
    void PlayBGM(string address);

    void PlaySE(string name);

    /// <summary>Plays a voice from the character's own table, if it has one of this kind.</summary>
    void PlayVoice(BattleCharacter character, VoiceKind kind);

    void PlayVoice(string address);
}
