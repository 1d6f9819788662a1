namespace Quillfen.Game.Gacha;

/// <summary>The button of a timeline that skips the rest of the draw.</summary>
public sealed class GachaSkipButton : Component
{
    protected override void OnStarted() => Object.Get<Button>()!.OnTap(this, () => Object.FindAbove<GachaTimelineEmitter>()?.SkipAll());
}
