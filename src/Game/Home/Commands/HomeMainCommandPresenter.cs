/*
 * Connects the main buttons to their scenes and windows and shows whether the office is open.
 * Quests, sales and the beginner missions go through FadeOut, which carries out the action after
 * the fade has ended. The event button opens its window without a fade.
 */
using Quillfen.Game.Event;
using Quillfen.Game.Office;

namespace Quillfen.Game.Home;

/// <summary>The main buttons: quests, events, sales, office and the first steps.</summary>
public sealed class HomeMainCommandPresenter : Component
{
    /// <summary>
    /// Shared by the buttons, so a fade started by one also blocks the others.
    /// </summary>
    private readonly HomeBackGroundFadeModel _fade = new();

    [Fill] public Button QuestButton { get; set; } = null!;
    [Fill] public Button EventButton { get; set; } = null!;
    [Fill] public Button SalesButton { get; set; } = null!;
    [Fill] public HomeOfficeButton OfficeButton { get; set; } = null!;
    [Fill] public Button BeginnerMission { get; set; } = null!;
    [Fill] public SceneObject OfficeLockImage { get; set; } = null!;

    /// <summary>Hidden while the office is locked: its first present gets ready all the same.</summary>
    [Fill] public SceneObject OfficeBadgeArea { get; set; } = null!;

    public void Initialization(bool isOpenOffice)
    {
        QuestButton.OnTap(this, () => MoveTo("Add_Questselect", new() { ["event"] = false, ["back"] = false }));
        SalesButton.OnTap(this, () => MoveTo("Add_Sales", null));
        EventButton.OnTap(this, MoveEventScene);
        OfficeButton.Initialization(isOpenOffice);
        BeginnerMission.OnTap(this, () => FadeOut(() => WindowMessage.CreateBeginnerMissionMessage(SceneName).Publish()));
        OfficeLockImage.ActiveSelf = !isOpenOffice;
        OfficeBadgeArea.ActiveSelf = isOpenOffice;
    }

    private void MoveEventScene()
    {
        // Checked at each tap, because an event can end while the home screen is open.
        if (!_fade.AnimationNow && EventMaster.HasInSessionEvent())
        {
            EventSelectAction.OpenEventSelectWindow(SceneName);
        }
    }

    private Task MoveTo(string scene, JObject? argument) => FadeOut(() =>
    {
        // The new scene is requested first, then the unloading of this one.
        Messenger.Publish(new SceneMessage(scene, SceneOperation.Add, argument));
        Messenger.Publish(new SceneMessage(SceneName, SceneOperation.Unload));
    });

    /// <summary>Taps during the fade are ignored.</summary>
    private async Task FadeOut(Action goOn)
    {
        if (!_fade.AnimationNow)
        {
            await _fade.FadeOutWindow();
            // Reached only after the whole fade, so the scene change or window starts behind a
            // faded screen.
            goOn();
        }
    }
}
