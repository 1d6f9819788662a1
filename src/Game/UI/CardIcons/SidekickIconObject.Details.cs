using System.Globalization;

namespace Quillfen.Game.Character;

// The line under the icon: stars, or one value of the card.
public partial class SidekickIconObject
{
    /// <summary>The detail line's container, active while it shows stars.</summary>
    [Fill] public SceneObject RankDetail { get; set; } = null!;
    [Fill] public Text DetailText { get; set; } = null!;

    public override void HideDetail()
    {
        RankDetail.ActiveSelf = false;
        DetailArea.ActiveSelf = false;
    }

    public void DrawDetail(IconInfoType infoType, UserSidekickCard sidekickCard) => Draw(infoType, sidekickCard, null);

    /// <summary>Draws the detail line with the values that the sidekick adds to a hero.</summary>
    public void DrawRelationDetail(IconInfoType infoType, UserHeroCard? card, UserSidekickCard sidekickCard) =>
        Draw(infoType, sidekickCard, card);

    /// <summary>Draws the detail line with the sidekick's contribution to a sales job.</summary>
    public void DrawSalesDetail(IconInfoType infoType, UserSidekickCard sidekickCard, int salesId)
    {
        if (infoType == IconInfoType.SalesBonus)
        {
            var bonus = SidekickMaster.Find(sidekickCard.CardId)?.SalesBonus.GetTotalBonus(salesId) ?? 0;
            Show(new DetailLine("", string.Create(CultureInfo.InvariantCulture, $"ボーナス+{bonus}%")));
        }
        else
        {
            DrawDetail(infoType, sidekickCard);
        }
    }

    private void Draw(IconInfoType infoType, UserSidekickCard card, UserHeroCard? hero)
    {
        if (infoType == IconInfoType.None)
        {
            return;
        }

        if (GetLine(infoType, card, hero) is { } line)
        {
            Show(line);
            return;
        }

        RankDetail.ActiveSelf = true;
        DetailArea.ActiveSelf = false;
        Stars.Count = card.Rarity;
    }

    /// <summary>Null for info types that are shown as stars.</summary>
    private static DetailLine? GetLine(IconInfoType infoType, UserSidekickCard card, UserHeroCard? hero) => infoType switch
    {
        IconInfoType.Hp => DetailLine.Of("UI_HP", hero == null ? card.GetHp() : card.GetHp(hero)),
        IconInfoType.Atk => DetailLine.Of("UI_ATK", hero == null ? card.GetAtk() : card.GetAtk(hero)),
        IconInfoType.Spd => DetailLine.Of("UI_SPD", hero == null ? card.GetAgility() : card.GetAgility(hero)),
        IconInfoType.View => DetailLine.Of("UI_VIEW", hero == null ? card.GetView() : card.GetView(hero)),
        IconInfoType.GetAt => DetailLine.OfDate(card.GetAt),
        IconInfoType.RelationLimit => DetailLine.Of("リレーション上限", SidekickCardExpMaster.RankMaxLv(card)),
        IconInfoType.Office => DetailLine.OfOffice(card.GetAffiliationOfficeKey(false)),
        _ => null,
    };

    private void Show(DetailLine line)
    {
        RankDetail.ActiveSelf = false;
        DetailArea.ActiveSelf = true;
        DetailText.Align = line.Title.Length > 0 ? Align.End : Align.Middle;
        line.Show(DetailTitle, DetailText);
    }
}
