namespace Quillfen.Game.Framework;

/// <summary>A loading indicator: a row of lights that are lit in turn.</summary>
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
        Light(0);
        _running.Disposable = Observable.Interval(Step).Index().Subscribe(tick => Light((tick + 1) % Bulbs.Count));
    }

    protected override void OnDisabled() => _running.Disposable = Disposable.Empty;

    private void Light(int lit)
    {
        for (var bulb = 0; bulb < Bulbs.Count; bulb++)
        {
            Bulbs[bulb].Look = bulb == lit ? Lit : Dark;
        }
    }
}
