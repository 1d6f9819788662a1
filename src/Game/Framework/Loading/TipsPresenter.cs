namespace Quillfen.Game.Framework;

/// <summary>Shows a random tip each time it opens, and another one with every tap.</summary>
public sealed class TipsPresenter : Component
{
    [Fill] public Text TipsText { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;

    public void PlayNextTips() => SetText(GameText.Get(TextBundle.Instance.GetRandomTipsTextKey()));

    public void SetText(string text) => TipsText.Value = text;

    protected override void OnCreated() => Button.OnTap(this, PlayNextTips);

    protected override void OnEnabled() => PlayNextTips();
}
