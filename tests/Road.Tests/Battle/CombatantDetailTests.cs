/*
 * Opens a wounded boss's details with a tap in three quests and compares the skill names and
 * status bars there with the boss's own data.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Character.Detail;
using Xunit;

namespace Quillfen.Tests;

public sealed class CombatantDetailTests : BattleScreenTest
{
    /// <summary>Giants have four skills, and marks that come with a condition.</summary>
    [Theory]
    [InlineData(603001)]
    [InlineData(204005)]
    [InlineData(303001)]
    public void ABossTellsEverySkillAndEveryMarkThatItWears(int questId)
    {
        StartBattle(questId);
        PlayUntilInput();
        var boss = Battle.EnemyList.Single(enemy => enemy.IsBoss);
        boss.Data.ChangeHp(boss.Data.MaxHp / 2, null);
        boss.Data.ApplyTemporaryHp();

        Driver.TapAt(GameDriver.ScreenPoint(PresenterOf(boss).DetailButton!.Object));
        Driver.Settle();

        var details = Stage.WindowsOf(BattleScene).Top!;
        // Skills must match in number and order, hero skills before passive ones. Blocks with an
        // active Blank hold no skill and are left out.
        Assert.Equal(boss.Skill.HeroSkills.Concat(boss.Skill.PassiveSkills).Select(skill => skill.SkillName),
            details.FindAll<SkillBlockView>().Where(block => !block.Blank!.IsActive).Select(block => block.SkillName!.Value));
        // Hidden bars count too, so a leftover bar that was merely switched off would make the
        // numbers differ.
        Assert.Equal(boss.Data.NowOwnEffectReact.Count(StatusIcon.IsShown), details.FindAll<DetailStatusBar>(includeHidden: true).Count);
    }
}
