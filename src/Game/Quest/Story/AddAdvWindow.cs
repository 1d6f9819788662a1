namespace Quillfen.Game.Adv;

/// <summary>Plays one scenario and closes. The overlay is up by then: the window below lowers it when it is shown again.</summary>
public sealed class AddAdvWindow : WindowBase
{
    [Fill] public AddAdvStarter AdvStarter { get; set; } = null!;

    /// <summary>The window counts as open once the story's files are there; reading it takes as long as the player likes.</summary>
    public override async Task InitializationAsync(WindowMessage message)
    {
        var label = message.Read("label", "") ?? "";
        Audio.StopBGM();
        await AdvStarter.Engine.Load([label]);
        Play(label).Forget();
    }

    private async Task Play(string label)
    {
        await AdvStarter.StartAdv(label, isShowLoadScreen: true);
        Close();
    }
}
