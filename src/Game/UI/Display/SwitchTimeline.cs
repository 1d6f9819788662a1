/*
 * Stops the player, loads the timeline for the wanted state, runs the player through the processor
 * and plays the result.
 */
namespace Quillfen.Game.UI;

/// <summary>Plays one timeline for on and another for off.</summary>
public sealed class SwitchTimeline : Component
{
    private readonly PlayableProcessor _processor = new("");
    private readonly LatestLoad _latest = new();

    [Fill] public TimelinePlayer Director { get; set; } = null!;
    [Fill] public AssetReference OnAsset { get; set; } = null!;
    [Fill] public AssetReference OffAsset { get; set; } = null!;

    public async Task StartTimeline(bool isOn)
    {
        // Both awaits go through this call's own turn. The timeline must be assigned before
        // Process, which receives the director.
        var turn = _latest.Begin();
        Director.Stop();
        Director.Timeline = await turn.Await(ResourceLoader.Load<Timeline>(isOn ? OnAsset : OffAsset, this));
        (await turn.Await(_processor.Process(Director))).Play();
    }
}
