using Quillfen.Game.Battle;

namespace Quillfen.Tests;

public abstract partial class BattleScreenTest
{
    /// <summary>The address of the timeline that is playing; empty between two.</summary>
    protected string PlayingCutin => InScene<BattleCutinPresenter>().NowPlayDirector?.Object.Name ?? "";

    /// <summary>Waits for a hero's turn and lets it use any skill of the game, whoever owns it and whatever it costs.</summary>
    protected BattleCharacter Force(int skillId, Func<BattleCharacter> target, Action<BattleSkill>? change = null)
    {
        PlayUntilInput();
        var hero = Battle.NowAttackCharacter!;
        var skill = new BattleSkill(SkillMaster.Find(skillId)!, hero, 0, null);
        change?.Invoke(skill);
        Battle.ViewHolder.SetView(skill.NeedView + 100);
        Run(() =>
        {
            hero.ExecCommandSkill(target(), skill);
            return Task.CompletedTask;
        });
        return hero;
    }
}
