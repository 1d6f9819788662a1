namespace Quillfen.Game.Character.Detail;

/// <summary>The skins that a sidekick is offered, and the one that is shown.</summary>
/// <param name="rows">Without the default skin.</param>
public sealed class SidekickSkinChoice(UserSidekickCard card, IEnumerable<CardSkinMaster> rows)
{
    public int StockId => card.StockId;

    /// <summary>By skin id, the default skin first. The ids may have gaps.</summary>
    public List<CardSkinMaster> Skins { get; } =
        [.. rows.Append(CardSkinMaster.CreateDefaultSkin(CardType.Sidekick)).OrderBy(skin => skin.SkinId)];

    public ReactiveProperty<int> SkinId { get; } = new(card.SkinId);
}
