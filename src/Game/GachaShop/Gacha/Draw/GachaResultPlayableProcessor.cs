namespace Quillfen.Game.Gacha;

/// <summary>A timeline into which the drawn card is written.</summary>
public sealed class GachaResultPlayableProcessor(string address, ICard card, CardType type) : PlayableProcessor(address)
{
    protected override async Task<TimelinePlayer> Set(TimelinePlayer player)
    {
        if (player.Object.Get<GachaResultView>() is { } view)
        {
            await view.Initialization(card, type);
        }

        return player;
    }
}
