namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>Says that a hero's tree needs a limit break first, and offers a look at the quest that follows it.</summary>
public sealed class SkillUpgradeConfirmBloomingWindow : WindowBase
{
    [Fill] public Button OKButton { get; set; } = null!;

    public int CardId { get; private set; }

    public override void Initialization(WindowMessage message)
    {
        CardId = message.Read<int>("cardId");
        OKButton.OnTap(this, ShowPreview);
        OpenWindowAction().Forget();
    }

    private void ShowPreview()
    {
        var preview = WindowMessage.CreateSkillUpgradeQuestPreviewWindow(SceneName, CardId);
        Close();
        preview.Publish();
    }
}
