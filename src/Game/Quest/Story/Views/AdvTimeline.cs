namespace Quillfen.Game.Adv;

/// <summary>The root of every timeline that a scenario plays.</summary>
public class AdvTimeline : Component
{
    public TimelinePlayer Director => Object.Get<TimelinePlayer>()!;

    /// <param name="button">Covers the story while the timeline plays; a tap on it does nothing here.</param>
    public virtual Task Initialize(Button button) => Bind();

    public virtual Task Bind() => new AdvTimelinePlayableProcessor().Process(Director);

    /// <summary>
    /// For a timeline that was written for the battle: what its cut-in layers hold moves in front of the story, and
    /// everything else to the story's own layer.
    /// </summary>
    public void ChangeLayer()
    {
        foreach (var child in Object.Children)
        {
            child.FindAll<Graphic>(includeHidden: true).ForEach(graphic => graphic.Layer = StoryLayer(graphic.Layer));
            child.FindAll<DrawGroup>(includeHidden: true).ForEach(group => group.Layer = StoryLayer(group.Layer));
        }
    }

    private static string StoryLayer(string layer) =>
        layer is DrawLayers.SkillCharacter or DrawLayers.Front ? DrawLayers.Front : DrawLayers.Default;
}
