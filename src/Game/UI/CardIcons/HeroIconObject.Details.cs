/*
 * Fills the line under a hero's icon, using two containers of which at most one is active after a
 * draw: RankArea for stars, DetailArea for a title and value. DrawDetail chooses between them by
 * info type; GetLine turns the type into a DetailLine, which Show writes into the texts. The
 * overload for support heroes works out the combined values itself and passes the remaining types
 * to the plain one.
 */
using System.Globalization;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Character;

// The line under the icon: stars, or one value of the card.
public partial class HeroIconObject
{
    /// <summary>The detail line's container, active while it shows stars.</summary>
    [Fill] public SceneObject RankArea { get; set; } = null!;
    [Fill] public Text Detail { get; set; } = null!;
    [Fill(Optional = true)] public SceneObject? SealLvArea { get; set; }
    [Fill(Optional = true)] public Text? SealLvValue { get; set; }

    public override void HideDetail()
    {
        RankArea.ActiveSelf = false;
        DetailArea.ActiveSelf = false;
    }

    public void DrawDetail(IconInfoType infoType, UserHeroCard card)
    {
        // None changes nothing, so a line drawn earlier stays; HideDetail is what clears it.
        if (infoType == IconInfoType.Rank)
        {
            DrawRankDetail(card);
        }
        else if (infoType != IconInfoType.None)
        {
            Show(GetLine(infoType, card));
        }
    }

    /// <summary>A support hero's values include its sidekick and skills.</summary>
    public void DrawDetail(
        IconInfoType infoType, SupportHeroCard hero, SupportSidekickCard? sidekick, ISupportSelectorSort? sort)
    {
        // Without a sort the seal level area is shown. DrawSupportSealLevel activates the area
        // regardless of the sort, so the order of the two calls decides what is seen.
        SealLvArea?.ActiveSelf = sort?.ShowsSealLevel ?? true;
        var skills = hero.EquipmentSkills;
        switch (infoType)
        {
            case IconInfoType.Hp:
                Show(DetailLine.Of("UI_HP", ParameterCalculator.GetHP(hero, sidekick, skills, null)));
                break;
            case IconInfoType.Atk:
                Show(DetailLine.Of("UI_ATK", ParameterCalculator.GetAtk(hero, sidekick, skills, null)));
                break;
            case IconInfoType.Spd:
                Show(DetailLine.Of("UI_SPD", ParameterCalculator.GetAgi(hero, sidekick, skills, null)));
                break;
            case IconInfoType.View:
                Show(DetailLine.Of("UI_VIEW", ParameterCalculator.GetView(hero, sidekick, skills, null, -1)));
                break;
            case IconInfoType.Office:
                // A support hero shows its level here, not its office as the plain overload does.
                Show(GetLevelLine(hero));
                break;
            default:
                // Types without a case above use the hero's own values, without sidekick or
                // skills.
                DrawDetail(infoType, hero);
                break;
        }
    }

    public void DrawRankDetail(UserHeroCard card) => DrawRankDetail(card.Rarity);

    public void DrawRankDetail(CardMaster card) => DrawRankDetail(card.Rarity);

    public void DrawSupportSealLevel(SupportHeroCard hero)
    {
        // Both parts are optional in the layout, and the level is drawn only when both are there.
        if (SealLvArea == null || SealLvValue == null)
        {
            return;
        }

        SealLvArea.ActiveSelf = true;
        SealLvValue.Value = hero.SealLevel.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// A type without an arm falls back to the level. An empty title, as for the role, makes
    /// DetailLine hide the title object and show the value alone.
    /// </summary>
    private static DetailLine GetLine(IconInfoType infoType, UserHeroCard card) => infoType switch
    {
        IconInfoType.Role => new DetailLine("", card.Role.GetRole()),
        IconInfoType.Hp => DetailLine.Of("UI_HP", card.GetHp()),
        IconInfoType.Atk => DetailLine.Of("UI_ATK", card.GetAtk()),
        IconInfoType.Spd => DetailLine.Of("UI_SPD", card.GetAgility()),
        IconInfoType.View => DetailLine.Of("UI_VIEW", card.GetView()),
        IconInfoType.GetAt => DetailLine.OfDate(card.GetAt),
        IconInfoType.ParallelWeapon => DetailLine.Of("UI_P_LV", card.ParallelWeapon.Level),
        IconInfoType.Seal => DetailLine.Of("UI_SEAL_LV", card.SealLevel),
        IconInfoType.Office => DetailLine.OfOffice(card.GetAffiliationOfficeKey(false)),
        _ => GetLevelLine(card),
    };

    /// <summary>
    /// Gives the level and its limit, such as "40/60" for level 40 with a limit of 60.
    /// </summary>
    private static DetailLine GetLevelLine(UserHeroCard card) =>
        new(GameText.Get("UI_LV"), $"{card.Level}/{card.GetLevelLimitValue()}");

    private void DrawRankDetail(int rarity)
    {
        RankArea.ActiveSelf = true;
        DetailArea.ActiveSelf = false;
        (Stars.Count, Stars.Of) = (rarity, UserHeroCard.MaxRarity);
    }

    private void Show(DetailLine line)
    {
        RankArea.ActiveSelf = false;
        DetailArea.ActiveSelf = true;
        line.Show(DetailTitle, Detail);
    }
}
