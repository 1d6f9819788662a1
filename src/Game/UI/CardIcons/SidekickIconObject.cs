using Quillfen.Game.UI;

namespace Quillfen.Game.Character;

/// <summary>The round icon of a sidekick card.</summary>
public partial class SidekickIconObject() : CardIconObject(Type, CardType)
{
    public const IconType Type = IconType.Sidekick;
    public const CardType CardType = Data.CardType.Sidekick;

    public int SidekickId { get; set; }

    protected override int ShownId { get => SidekickId; set => SidekickId = value; }

    public override void CreateIcon(ICard card)
    {
        Prepare(card);
        Stars.Count = card.Rarity;
        Draw(card, CardFrames.OfSidekick(card.Rarity));
    }

    public override Task CreateIconAsync(ICard card)
    {
        Prepare(card);
        Stars.Count = card.Rarity;
        return DrawAsync(card, CardFrames.OfSidekick(card.Rarity), () => Task.CompletedTask);
    }

    protected override ICard? Find(int id) =>
        UserSidekickCard.Find(id) ?? (ICard?)SidekickMaster.Find(id) ?? MissingData.Report<SidekickMaster>(id);

    protected override void ShowRemoveCell()
    {
        base.ShowRemoveCell();
        Stars.Count = 0;
        HideDetail();
    }
}
