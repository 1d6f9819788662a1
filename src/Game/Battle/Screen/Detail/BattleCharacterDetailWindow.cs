/*
 * Looks up the combatant whose battle id comes in the window's message, and hands it to the
 * picture, the name bar and the detail pages. Their three tasks go to DrawAll together.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Battle;

/// <summary>One combatant as it is at the moment of opening.</summary>
public sealed class BattleCharacterDetailWindow : DetailWindowBase
{
    [Fill] public BattleDetailAreaPresenter DetailAreaPresenter { get; set; } = null!;
    [Fill] public DetailHeroNameBar NameBar { get; set; } = null!;
    [Fill] public HeroTypeView HeroTypeView { get; set; } = null!;

    public override Task InitializationAsync(WindowMessage message)
    {
        // Comes before the lookup, so that a tap that is too late ends as a cancellation and not
        // as the ArgumentException of an unknown id.
        if (BattleDataHolder.Instance.End is not null)
        {
            throw new OperationCanceledException("The battle has ended since the tap.");
        }

        var battleId = message.Read<int>("battleId");
        var character = BattleDataHolder.Instance.GetCharacterFromBattleId(battleId)
            ?? throw new ArgumentException($"The battle has no combatant {battleId}");
        DrawBackdrop(character.GetElement());
        // An enemy's type is hidden but still drawn, so BattleHero is read on both sides.
        HeroTypeView.Object.ActiveSelf = !character.IsEnemy;
        HeroTypeView.Draw(character.BattleHero.HeroType);
        // A combatant in a pinch without a damaged skin keeps its usual picture.
        var isDamaged = character.Data.IsPinch && character.HaveDamagedSkin();
        return DrawAll(DicingImage.ShowCombatant(character, DisplayType.CharacterDetail, isDamaged), NameBar.Draw(character),
            DetailAreaPresenter.Initialization(character, character.IsEnemy));
    }
}
