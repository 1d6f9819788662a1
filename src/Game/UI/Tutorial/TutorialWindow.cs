namespace Quillfen.Game.Tutorial;

/// <summary>One page of a tutorial. Its close button ends it.</summary>
public class TutorialWindow : WindowBase
{
    [Fill(Optional = true)] public Button? CloseButton { get; set; }

    public string TutorialCode { get; private set; } = "";

    public override void Initialization(WindowMessage message)
    {
        if (message.Read<string?>("code", null) is { } code)
        {
            SetCode(code);
        }
    }

    public void SetCode(string code) => TutorialCode = code;

    public void EndTutorial()
    {
        if (!IsAlive)
        {
            return;
        }

        Object.Destroy();
        Messenger.Publish(new EndTutorialMessage(TutorialCode));
    }

    protected override void OnStarted() =>
        CloseButton?.OnTap(this, EndTutorial);

    /// <summary>Ends the page on the first message of the given type.</summary>
    protected void EndWith<T>() => Messenger.Receive<T>().Take(1).Subscribe(_ => EndTutorial()).AddTo(this);
}
