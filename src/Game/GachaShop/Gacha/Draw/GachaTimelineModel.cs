namespace Quillfen.Game.Gacha;

/// <summary>The timelines of one draw, in the order of its results.</summary>
public sealed class GachaTimelineModel : TimelineModelBase
{
    public GachaTimelineModel(GachaResult result)
    {
        Result = result;
        foreach (var processor in result.Results.SelectMany(GachaResultPlayableProcessorFactory.CreateTimelines))
        {
            AddTimeline(processor);
        }
    }

    public GachaResult Result { get; }
}
