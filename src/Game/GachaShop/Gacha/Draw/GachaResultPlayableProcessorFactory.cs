namespace Quillfen.Game.Gacha;

/// <summary>Turns the timeline addresses of a result into what the emitter plays.</summary>
public static class GachaResultPlayableProcessorFactory
{
    /// <summary>The opening, then the card's own timeline; a single address serves as both.</summary>
    public static IEnumerable<PlayableProcessor> CreateTimelines(GachaResultEntity entity) => new[]
    {
        CreateGachaResultPlayableProcessor(entity.TimelineAddresses.FirstOrDefault(), entity.Type, entity.Id, isFirst: true),
        CreateGachaResultPlayableProcessor(entity.TimelineAddresses.LastOrDefault(), entity.Type, entity.Id, isFirst: false),
    }.OfType<PlayableProcessor>();

    /// <summary>Null without an address, and for anything but a known card.</summary>
    public static PlayableProcessor? CreateGachaResultPlayableProcessor(string? address, CardType type, int id, bool isFirst) =>
        string.IsNullOrEmpty(address) || GetCard(id, type) is not { } card ? null
        : isFirst ? new PlayableProcessor(address)
        : new GachaResultPlayableProcessor(address, card, type);

    public static ICard? GetCard(int cardId, CardType type) => type switch
    {
        CardType.Hero => CardMaster.Find(cardId),
        CardType.Sidekick => SidekickMaster.Find(cardId),
        _ => null,
    };
}
