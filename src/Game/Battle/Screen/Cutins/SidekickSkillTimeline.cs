/*
 * Collects figures and voice file names for one hero, then waits for the timeline's signal to play
 * the voices. Initialization has to come first: until then the list of voices is empty and
 * PlayVoice publishes nothing.
 */
namespace Quillfen.Game.Battle;

/// <summary>The opening of a sidekick's skill: the sidekick calls, and its hero answers.</summary>
public sealed class SidekickSkillTimeline : Component, ICutinContent
{
    private string[] _voices = [];

    [Fill] public CharacterDicingImage Hero { get; set; } = null!;
    [Fill] public CharacterDicingImage Sidekick { get; set; } = null!;

    public async Task Initialization(BattleCharacter hero)
    {
        // CutinLibrary catches and logs this, so the hero merely goes without the cut-in.
        var sidekick = hero.Sidekick ?? throw new InvalidOperationException($"The combatant {hero.BattleId} has no sidekick.");
        _voices = [sidekick.GetVoiceFilename(VoiceKind.assist), hero.GetVoiceFilename(VoiceKind.assisted)];
        CardPositionMaster.SetRectParameter(
            sidekick.StockId, CardType.Sidekick, sidekick.SkinId, VisualType.Stand, DisplayType.BattleStatus, Sidekick.Place);
        await Task.WhenAll(
            Hero.ShowCombatant(hero, DisplayType.BattleStatus), Sidekick.SetFigure(sidekick.GetFigureFilename(), "", 0));
    }

    /// <summary>A signal of the timeline.</summary>
    public void PlayVoice()
    {
        // Missing files drop out and the order stays. With both present, the hero's answer travels
        // inside the sidekick's request; a single one goes alone.
        switch (Array.FindAll(_voices, AddressableUtility.Exists))
        {
            case [var call, var answer]:
                Messenger.Publish(new BattleVoiceRequest(call, new BattleVoiceRequest(answer)));
                break;
            case [var only]:
                Messenger.Publish(new BattleVoiceRequest(only));
                break;
        }
    }
}
