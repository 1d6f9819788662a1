/*
 * Shows one lender's row in a support list. DrawSupportBanner looks up the hero lent for the asked
 * element, keeps it in SupportHeroCard, and passes it to the steps that draw the player, hero,
 * sidekick, weapon, parameters and equipment. OnStarted wires the two icons once; their handlers
 * read the kept card only when pressed, so the SupportIconSelectMessage they publish carries the
 * hero or sidekick of the latest draw. DrawLeadingSupport takes the same path without waiting for
 * the equipment.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Quest.Bonus;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Quillfen.Game.UI;

namespace Quillfen.Game.Questselect;

/// <summary>Another player and the hero that they lend for an element. Rows are reused, so every draw sets every part.</summary>
public class SupportBannerView : Component
{
    [Fill] public Text UserName { get; set; } = null!;
    [Fill] public SceneObject RankArea { get; set; } = null!;
    [Fill] public Text Lv { get; set; } = null!;
    [Fill] public SceneObject DateArea { get; set; } = null!;
    [Fill] public Text LastLogin { get; set; } = null!;
    [Fill] public HeroIconObject HeroIcon { get; set; } = null!;
    [Fill] public SceneObject EmptyHeroIcon { get; set; } = null!;
    [Fill] public SidekickIconObject SidekickIcon { get; set; } = null!;
    [Fill] public SceneObject EmptySidekickIcon { get; set; } = null!;
    [Fill] public SceneObject LoveIndexArea { get; set; } = null!;
    [Fill] public Text LoveIndexText { get; set; } = null!;
    [Fill] public TeamBannerParallelWeaponView TeamBannerParallelWeaponView { get; set; } = null!;
    [Fill] public TeamCharacterBannerParameterView ParameterView { get; set; } = null!;
    [Fill] public TeamBannerEquipDrawer TeamBannerEquipDrawer { get; set; } = null!;

    /// <summary>
    /// Null before the first draw and whenever the lender offers no hero for the drawn element;
    /// TellHero then stays silent.
    /// </summary>
    public SupportHeroCard? SupportHeroCard { get; private set; }

    /// <summary>
    /// Read through the hero rather than stored, so the two cards cannot disagree after a redraw.
    /// </summary>
    public SupportSidekickCard? SupportSidekickCard => SupportHeroCard?.SideKick;

    /// <summary>How long ago, in its largest unit.</summary>
    public static string LastTime(TimeSpan span) =>
        span.TotalDays >= 1 ? GameText.Get("UI_DAYS_AGO", span.Days)
        : span.TotalHours >= 1 ? GameText.Get("UI_HOURS_AGO", span.Hours)
        : GameText.Get("UI_MINUTES_AGO", Math.Max(0, span.Minutes));

    /// <summary>Everything is set at once; the task waits only for the pictures of the equipment.</summary>
    public Task DrawSupportBanner(
        SupportUserData supportData, Element supportElement, List<QuestBonusBase>? questBonusBases, IconInfoType iconInfoType,
        ISupportSelectorSort? sort)
    {
        // Stored before anything is drawn, so a press on the reused row reports this lender's hero
        // and not the previous one's.
        var hero = SupportHeroCard = supportData.GetHeroCard(supportElement);
        DrawPlayer(supportData);
        DrawHero(hero, questBonusBases ?? [], iconInfoType, sort);
        DrawSidekick(hero?.SideKick, questBonusBases ?? []);
        TeamBannerParallelWeaponView.Draw(hero?.ParallelWeapon);
        if (hero is null)
        {
            // The two parts below are drawn only from a hero, so without one they are emptied
            // here; otherwise a reused row would keep the last hero's numbers and equipment.
            ParameterView.ResetText();
            TeamBannerEquipDrawer.Clear();
            return Task.CompletedTask;
        }

        ParameterView.Draw(hero);
        return TeamBannerEquipDrawer.Draw(hero, hero.EquipmentSkills);
    }

    /// <summary>Outside a quest: the hero of the slot that takes any element, without bonuses.</summary>
    public void DrawLeadingSupport(SupportUserData player) => DrawSupportBanner(player, Element.None, null, IconInfoType.Lv, null).Forget();

    protected override void OnStarted()
    {
        HeroIcon.IsSupport = SidekickIcon.IsSupport = true;
        HeroIcon.Button.OnLongPress(() => TellHero(longTap: false), () => TellHero(longTap: true));
        SidekickIcon.Button.OnLongPress(() => TellSidekick(longTap: false), () => TellSidekick(longTap: true));
    }

    private void DrawPlayer(SupportUserData player)
    {
        UserName.Value = player.PlayerName;
        RankArea.ActiveSelf = player.PlayerRank > 0;
        Lv.SetNumber(player.PlayerRank);

        // Null for an NPC, and also when the login date parses to null; both hide the date. A span
        // of 26 hours gives TotalDays of about 1.08, so LastTime reports 1 day. A login slightly
        // ahead of the clock gives a negative span, which LastTime shows as 0 minutes.
        var away = player.Owner == CardOwnerType.NPC ? null : WallClock.Instance.NowUTC - WallClock.ParseDateString(player.LastLogin);
        DateArea.ActiveSelf = away is not null;
        LastLogin.Value = away is { } span ? LastTime(span) : "";
    }

    private void DrawHero(SupportHeroCard? hero, List<QuestBonusBase> bonuses, IconInfoType infoType, ISupportSelectorSort? sort)
    {
        (HeroIcon.Object.ActiveSelf, EmptyHeroIcon.ActiveSelf) = (hero is not null, hero is null);
        // Without a hero the icon keeps its old content, which does no harm because the line above
        // has hidden it.
        if (hero is not null)
        {
            HeroIcon.DrawSupportHeroIcon(hero);
            HeroIcon.DrawSupportSealLevel(hero);
            HeroIcon.DrawDetail(infoType, hero, hero.SideKick, sort);
            HeroIcon.DrawBonus(bonuses);
        }
    }

    private void DrawSidekick(SupportSidekickCard? sidekick, List<QuestBonusBase> bonuses)
    {
        SidekickIcon.Object.ActiveSelf = LoveIndexArea.ActiveSelf = sidekick is not null;
        EmptySidekickIcon.ActiveSelf = sidekick is null;
        // A null level is interpolated as an empty text, so the label is cleared along with its
        // hidden area.
        LoveIndexText.Value = $"{sidekick?.Level}";
        if (sidekick is not null)
        {
            SidekickIcon.CreateIcon(sidekick);
            SidekickIcon.DrawBonus(bonuses);
        }
    }

    private void TellHero(bool longTap)
    {
        if (SupportHeroCard is { } hero)
        {
            Messenger.Publish(new SupportIconSelectMessage(hero, IconType.Hero, longTap));
        }
    }

    private void TellSidekick(bool longTap)
    {
        if (SupportSidekickCard is { } sidekick)
        {
            Messenger.Publish(new SupportIconSelectMessage(sidekick, IconType.Sidekick, longTap));
        }
    }
}
