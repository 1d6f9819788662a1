namespace Quillfen.Game.Office;

/// <summary>Leads from the home into the office, or tells how the office opens.</summary>
public sealed class HomeOfficeButton : Button
{
    public void Initialization(bool isOpen) => this.OnTap(this, isOpen ? OpenOffice : TellCondition);

    private void OpenOffice() => WindowMessage.CreateOpenWindow(SceneName, "OfficeWindow").PublishWithOverlay();

    private void TellCondition() => WindowMessage.CreateOpenFrontWindow(SceneName, "OfficeReleaseConditionWindow").Publish();
}
