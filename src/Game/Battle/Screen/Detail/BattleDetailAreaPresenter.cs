/*
 * Hands one combatant to the parameter, status, skill and equipment pages. Parameters and statuses
 * are drawn within the call, while the returned task ends once both skills and equipment are done.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Battle;

/// <summary>The pages of a combatant. Enemies and some lent heroes keep their parameters secret.</summary>
public sealed class BattleDetailAreaPresenter : DetailAreaPresenter
{
    [Fill] public HeroDetailParameterView ParameterView { get; set; } = null!;
    [Fill] public DetailSkillView SkillView { get; set; } = null!;
    [Fill] public DetailStatusView DetailStatusView { get; set; } = null!;
    [Fill] public DetailSkillEquip DetailSkillEquip { get; set; } = null!;

    public Task Initialization(BattleCharacter character, bool isEnemy)
    {
        // An enemy is secret whatever its flag says, a hero only with ForceHideParameter; secret
        // parameters are not even drawn, so the call below can pass a constant false.
        var isSecret = isEnemy || character.BattleHero.ForceHideParameter;
        SetForceHide(isSecret);
        if (!isSecret)
        {
            ParameterView.Initialization(character, isEnemy: false);
        }

        DetailStatusView.Draw(character.Data.NowOwnEffectReact);
        return Task.WhenAll(SkillView.Draw(character), DetailSkillEquip.Draw(character.BattleHero, isEnemy));
    }
}
