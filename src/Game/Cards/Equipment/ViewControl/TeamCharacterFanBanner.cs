/*
 * Draws a hero, its View and one bar for each skill, reading both toggles at that moment. The
 * state of the switches is kept in the toggles alone, so a change simply draws the same hero
 * again.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.TeamEdit;

/// <summary>A hero with its View and the costs of its skills. The switches try out fans and seal; nothing is stored.</summary>
public sealed class TeamCharacterFanBanner : Component
{
    [Fill] public HeroIconObject HeroIconObject { get; set; } = null!;
    [Fill] public Text Lv { get; set; } = null!;
    [Fill] public Text SealLv { get; set; } = null!;
    [Fill] public Text HeroName { get; set; } = null!;
    [Fill] public List<TeamBannerSkillBar> TeamBannerList { get; set; } = [];
    [Fill] public Toggle FanToggle { get; set; } = null!;
    [Fill] public Toggle SealToggle { get; set; } = null!;

    public UserHeroCard? Hero { get; private set; }

    public void Draw(UserHeroCard hero)
    {
        Hero = hero;
        HeroIconObject.SetTapEnable(false);
        HeroIconObject.CreateIcon(hero);
        HeroIconObject.DrawDetail(IconInfoType.View, hero);
        // Has to follow DrawDetail, so that the number that counts the fans only when the toggle
        // is on is the one that stays.
        HeroIconObject.Detail.SetNumber(hero.GetView(null, FanToggle.IsOn));
        Lv.SetNumber(hero.Level);
        SealLv.SetNumber(hero.SealLevel);
        HeroName.Value = hero.Name;
        foreach (var (index, bar) in TeamBannerList.Index())
        {
            // A hero with two skills fills bars 0 and 1 and hides the rest.
            var skill = hero.Skills.ElementAtOrDefault(index);
            bar.Object.ActiveSelf = skill is not null;
            if (skill is not null)
            {
                bar.Draw(skill, hero.SealLevel, SealToggle.IsOn, hero.SkillUpgradeStatus.AchievedSkillEntryIds);
            }
        }
    }

    /// <summary>
    /// Skip(1) drops the value that each toggle emits on subscribing, which is no change by the
    /// player. Changes before the first Draw are ignored, as there is no hero yet.
    /// </summary>
    protected override void OnStarted() => FanToggle.OnValueChangedAsObservable().Skip(1)
        .Merge(SealToggle.OnValueChangedAsObservable().Skip(1))
        .Where(_ => Hero is not null).Subscribe(_ => Draw(Hero!)).AddTo(this);
}
