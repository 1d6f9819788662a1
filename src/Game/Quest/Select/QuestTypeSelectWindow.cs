namespace Quillfen.Game.Questselect;

/// <summary>The base window of the quest scene. It restores its background and music after the windows above it.</summary>
public sealed class QuestTypeSelectWindow : WindowBase
{
    [Fill] public WindowUIAnimation WindowUiAnimation { get; set; } = null!;
    [Fill] public SoundSetter SoundSetter { get; set; } = null!;

    public override void OnEnableAction(WindowMessage message)
    {
        Messenger.Publish(new BaseBackGroundMessage(true));
        SoundSetter.PlaySound();
    }

    protected override void OnCreated() => WindowUiAnimation.FadeIn().Forget();
}
