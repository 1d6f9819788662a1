/*
 * Holds the column from which the player enters the folder of faces or of skins, or toggles the
 * list of voices. Subclasses supply the skin folder and call Open once their card is set. A folder
 * replaces the column, while the voice list appears along with it and is closed separately.
 */
namespace Quillfen.Game.Character.Detail;

/// <summary>The buttons of the figure: faces, skins and voices.</summary>
public abstract class FigureButtonCategoryPresenter : WatchCategoryBase
{
    [Fill] public CharacterDicingImage DicingImage { get; set; } = null!;
    [Fill] public FaceButtonView FaceButtonView { get; set; } = null!;
    [Fill] public VoiceButtonView VoiceButtonView { get; set; } = null!;
    [Fill] public Button FaceButton { get; set; } = null!;
    [Fill] public Button VoiceButton { get; set; } = null!;
    [Fill] public Button SkinButton { get; set; } = null!;

    protected abstract FigureFolderBase SkinFolder { get; }

    /// <summary>Shows the figure with this column.</summary>
    public void Open()
    {
        DicingImage.Object.ActiveSelf = true;
        // Checked only when the column is opened this way, so the voice buttons must exist before
        // Open is called.
        VoiceButton.Interactable = !VoiceButtonView.VoiceFileIsEmpty;
        OpenFolder();
    }

    public override void HideUI()
    {
        CloseVoiceWindow();
        base.HideUI();
    }

    public void CloseVoiceWindow()
    {
        VoiceButtonView.Close();
        VoiceButton.Kind = "plain";
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FaceButton.OnTap(this, () => Enter(FaceButtonView));
        SkinButton.OnTap(this, () => Enter(SkinFolder));
        VoiceButton.OnTap(this, ToggleVoiceWindow);
    }

    protected void Enter(WatchButtonViewBase folder)
    {
        // GiveWayTo doesn't touch the voice list, so it is closed here, even when the folder has
        // no pictures to show and this column stays.
        CloseVoiceWindow();
        GiveWayTo(folder);
    }

    private void ToggleVoiceWindow()
    {
        if (VoiceButtonView.IsOpened)
        {
            CloseVoiceWindow();
            return;
        }

        VoiceButtonView.OpenVoiceButtonView();
        VoiceButton.Kind = "primary";
    }
}
