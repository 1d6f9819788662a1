using Quillfen.Game.Adv;

namespace Quillfen.Game.Character.Detail;

/// <summary>Replays a character's greeting and closes by itself, also after a failure.</summary>
public sealed class GreetingMemoryWindow : WindowBase
{
    [Fill] public AddAdvStarter Starter { get; set; } = null!;

    /// <summary>The window counts as open at once; reading takes as long as the player likes.</summary>
    public override Task InitializationAsync(WindowMessage message)
    {
        StartGreeting((CardType)message.Read<int>("cardType"), message.Read<int>("cardId")).Forget();
        return Task.CompletedTask;
    }

    private async Task StartGreeting(CardType cardType, int cardId)
    {
        Messenger.Publish(new MenuMessage(MenuMessage.MenuType.All, false));
        var music = SoundManager.Instance.NowPlayBGMRequest;
        using var overlay = LoadingOverlay.Raise();
        try
        {
            if (FindLabel(cardType, cardId) is { } label)
            {
                await Starter.StartAdv(label, isShowLoadScreen: false);
            }
        }
        finally
        {
            if (IsAlive)
            {
                Audio.ReturnToBGM(music);
                Messenger.Publish(new MenuMessage(MenuMessage.MenuType.Over, true));
                Close();
            }
        }
    }

    // Every rank of a character greets as its first one did.
    private static string? FindLabel(CardType cardType, int cardId) => cardType switch
    {
        CardType.Hero => FirstRankOf(CardMaster.Find(cardId), row => row.StockOrder == 1).GetGreetingLabel(),
        CardType.Sidekick => FirstRankOf(SidekickMaster.Find(cardId), row => row.LevelZone == 1).GetGreetingLabel(),
        _ => null,
    };

    private static TCard FirstRankOf<TCard>(TCard? card, Func<TCard, bool> isFirst)
        where TCard : CardMasterBase<TCard> =>
        card is null
            ? throw new ArgumentException("There is no such card to greet")
            : MasterData<int, TCard>.GetAllValues().First(row => row.StockId == card.StockId && isFirst(row));
}
