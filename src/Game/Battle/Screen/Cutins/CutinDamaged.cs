namespace Quillfen.Game.Battle;

/// <summary>The cut-in of a combatant that has dropped into a pinch.</summary>
public sealed class CutinDamaged : Component
{
    private BattleCharacter? _character;

    [Fill] public CharacterDicingImage Image { get; set; } = null!;

    public Task Set(BattleCharacter character)
    {
        _character = character;
        var face = character.VisualType == VisualType.Still ? "b" : "d";
        return Image.ShowCombatant(character, DisplayType.BattleStatus, isDamaged: true, face);
    }

    /// <summary>A signal of the timeline.</summary>
    public void PlayDamagedVoice()
    {
        if (_character != null)
        {
            Messenger.Publish(new BattleVoiceRequest(_character, VoiceKind.bigDamage));
        }
    }
}
