namespace Quillfen.Game.Questselect;

/// <summary>The help button of a chapter. Its panel is no window of the stack: it closes itself.</summary>
public sealed class QuestSelectHelpPresenter : Component
{
    private string _address = "";

    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject InstantiateArea { get; set; } = null!;

    public void SetNowOpenChapter(ChapterMaster chapter)
    {
        _address = QuestSelectHelpModel.GetAddress(chapter);
        Object.ActiveSelf = _address.Length > 0;
    }

    protected override void OnStarted() => Button.OnTap(this, OpenHelpWindow);

    private async Task OpenHelpWindow()
    {
        var panel = await ResourceLoader.Load<Template>(_address, this);
        panel.Create(InstantiateArea);
    }
}
