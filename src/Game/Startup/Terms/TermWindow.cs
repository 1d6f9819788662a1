namespace Quillfen.Game.Title;

/// <summary>
/// The terms of service, shown to a new player, after they have changed, and on a device to which an account has come over. The
/// player must accept to continue.
/// </summary>
public sealed class TermWindow : WindowBase
{
    public const string IS_FIRST_TERM_CHECK = "isFirstTermCheck";

    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public Button CancelButton { get; set; } = null!;
    [Fill] public TypesetTextSetter Description { get; set; } = null!;

    public string FirstCheckDescriptionKey { get; set; } = "";

    public string UpdateCheckDescriptionKey { get; set; } = "";

    public bool IsFirstCheck { get; private set; } = true;

    public override void Initialization(WindowMessage message)
    {
        BeforeOpenWindow();
        IsFirstCheck = message.Read(IS_FIRST_TERM_CHECK, true);
        Description.ChangeTextKey(IsFirstCheck ? FirstCheckDescriptionKey : UpdateCheckDescriptionKey);
        OKButton.OnTap(this, Accept);
        CancelButton.OnTap(this, Cancel);
        OpenWindowAction().Forget();
    }

    public void Accept()
    {
        VersionHolder.SetTermSignedDate();
        Close();
        if (IsFirstCheck)
        {
            WindowMessage.CreatePlayerBodySelectWindow(SceneName, true, VoiceType.None, Gender.None).Publish();
        }
        else
        {
            Messenger.Publish(new LoginStartMessage());
        }
    }

    public void Cancel() => Close();
}
