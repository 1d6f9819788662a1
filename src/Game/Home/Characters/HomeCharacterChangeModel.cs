namespace Quillfen.Game.Home;

/// <summary>A choice of the reception character that the server has not been told yet; (0, None) is nobody.</summary>
public sealed record HomeCharacterChangeModel(int StockId, CardType Type)
{
    public static HomeCharacterChangeModel Nobody { get; } = new(0, CardType.None);

    public UserHeroCard? Hero => Type == CardType.Hero ? UserHeroCard.FindByStock(StockId) : null;

    public UserSidekickCard? Sidekick => Type == CardType.Sidekick ? UserSidekickCard.FindByStock(StockId) : null;

    public bool HasSkins => Hero is not null
        || (Sidekick is not null && CardSkinMaster.Find(StockId).Exists(skin => skin.CardType == CardType.Sidekick));

    public Task Registration() => UserAPIConnector.SetHomeCharacter((int)Type, StockId);
}
