using Quillfen.Game.UI;

namespace Quillfen.Game.Home;

/// <summary>The main buttons: quests, events, sales, office and the first steps.</summary>
public sealed class HomeMainCommandPresenter : Component
{
    private readonly HomeBackGroundFadeModel _fade = new();

    [Fill] public Button QuestButton { get; set; } = null!;
    [Fill] public Button EventButton { get; set; } = null!;
    [Fill] public Button SalesButton { get; set; } = null!;
    [Fill] public Button OfficeButton { get; set; } = null!;
    [Fill] public Button BeginnerMission { get; set; } = null!;
    [Fill] public SceneObject OfficeLockImage { get; set; } = null!;

    private string SceneName => UniUtility.GetSceneName(this);

    public void Initialization(bool isOpenOffice)
    {
        On(QuestButton, () => MoveTo("Add_Questselect", new() { ["event"] = false, ["back"] = false }));
        On(SalesButton, () => MoveTo("Add_Sales", null));
        On(EventButton, MoveEventScene);
        On(OfficeButton, () => OpenOffice(isOpenOffice));
        On(BeginnerMission, () => FadeOut(() => Messenger.Publish(WindowMessage.CreateBeginnerMissionMessage(SceneName))).Forget());
        OfficeLockImage.ActiveSelf = !isOpenOffice;
    }

    private void On(Button button, Action action) => button.OnClickAsObservable().Subscribe(_ => action()).AddTo(this);

    private void MoveEventScene()
    {
        if (!_fade.AnimationNow && EventMaster.HasInSessionEvent())
        {
            Messenger.Publish(WindowMessage.CreateEventSelectWindow(SceneName, isPast: false));
        }
    }

    private void OpenOffice(bool isOpen)
    {
        if (!isOpen)
        {
            Messenger.Publish(WindowMessage.CreateOpenFrontWindow(SceneName, "OfficeReleaseConditionWindow"));
            return;
        }

        Messenger.Publish(new LoadMessage(isComplete: false, displayTips: false));
        Messenger.Publish(WindowMessage.CreateOpenWindow(SceneName, "OfficeWindow"));
    }

    private void MoveTo(string scene, JObject? argument)
    {
        if (!AddressableUtility.Exists(scene))
        {
            // The scene is missing. No window has that name either, so this opens the placeholder window.
            Messenger.Publish(WindowMessage.CreateOpenFrontWindow(SceneName, scene));
            return;
        }

        FadeOut(() =>
        {
            Messenger.Publish(new SceneMessage(scene, SceneOperation.Add, argument));
            Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
        }).Forget();
    }

    /// <summary>Taps during the fade are ignored.</summary>
    private async Task FadeOut(Action goOn)
    {
        if (!_fade.AnimationNow)
        {
            await _fade.FadeOutWindow();
            goOn();
        }
    }
}
