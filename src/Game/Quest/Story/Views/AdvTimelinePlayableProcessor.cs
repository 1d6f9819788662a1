namespace Quillfen.Game.Adv;

/// <summary>Prepares a story's timeline, of which nothing is bound but its sound tracks.</summary>
public sealed class AdvTimelinePlayableProcessor : PlayableProcessor
{
    public override Task<TimelinePlayer> Process(TimelinePlayer player)
    {
        CallBindAudio(player);
        return Task.FromResult(player);
    }
}
