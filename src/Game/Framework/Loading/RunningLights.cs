/*
 * Derives the lit bulb from the game clock instead of a counter of its own, so rows of equal
 * length agree whenever they were enabled. While enabled, a timer aligned to the clock's steps
 * calls Light.
 */
namespace Quillfen.Game.Framework;

/// <summary>A loading indicator: a row of lights that are lit in turn. All rows are in step.</summary>
public sealed class RunningLights : Component
{
    private static readonly TimeSpan Step = TimeSpan.FromSeconds(0.16);

    private readonly SerialDisposable _running = new();

    [Fill] public List<Panel> Bulbs { get; set; } = [];

    public string Dark { get; set; } = "velvetDot";

    public string Lit { get; set; } = "velvetDotLit";

    protected override void OnCreated() => _running.AddTo(this);

    protected override void OnEnabled()
    {
        Light();
        // Time left until the next step boundary: 0.05 s into a step, the first tick comes after
        // 0.11 s.
        var first = Step.Ticks - (GameHost.Current.Time.GetTimestamp() % Step.Ticks);
        _running.Disposable = Observable.Timer(TimeSpan.FromTicks(first), Step).Subscribe(_ => Light());
    }

    protected override void OnDisabled() => _running.Disposable = Disposable.Empty;

    private void Light()
    {
        var lit = GameHost.Current.Time.GetTimestamp() / Step.Ticks % Bulbs.Count;
        for (var bulb = 0; bulb < Bulbs.Count; bulb++)
        {
            Bulbs[bulb].Look = bulb == lit ? Lit : Dark;
        }
    }
}
