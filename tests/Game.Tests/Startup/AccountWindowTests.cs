/*
 * Tries two account windows, the deletion of an account and the profile form, built from markup
 * that carries just the ids and classes they bind to. The server accepts every request, so what is
 * tested is how the windows guard their buttons and which panel or value they show. Make creates a
 * window and runs two frames before the test touches it.
 */
using Quillfen.Game.PlayerMaking;
using Quillfen.Game.Startup;
using Xunit;

namespace Quillfen.Tests;

/// <summary>What a player can do with the own account inside the game, with a server that takes everything.</summary>
public sealed class AccountWindowTests : GameTest
{
    private readonly TestServer _server = new(_ => new TestServer.Reply("""{"result": true}"""));

    public AccountWindowTests() => DomainInformationHolder.Configure(gameServerUrl: _server.Url);

    public override void Dispose()
    {
        // The server stops before the base tears down the game and looks through the log for
        // unexpected errors.
        _server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void AnAccountIsDeletedOnlyWithTheExactPhrase()
    {
        var window = Make<AccountDeleteWindow>("""
            <group class="AccountDeleteWindow">
              <group id="FirstWindowPanel"/><group id="LastConfirmWindowPanel"/><group id="DoneWindowPanel"/>
              <group id="FirstConfirmToggle" class="Toggle"/><group id="FirstConfirmButton" class="Button"/>
              <text id="PassPhrase">Good bye</text><field id="LastConfirmTextBox"/>
              <group id="LastConfirmButton" class="Button"/><group id="LastConfirmCancelButton" class="Button"/><group id="DoneButton" class="Button"/>
              <group id="LeaveButton" class="Button"/>
            </group>
            """);
        // The first button stays locked until the toggle is on, and only its click brings up the
        // panel with the phrase.
        Assert.False(window.FirstConfirmButton.Interactable);
        window.FirstConfirmToggle.IsOn = true;
        Assert.True(window.FirstConfirmButton.Interactable);
        window.FirstConfirmButton.Click();
        Assert.True(window.LastConfirmWindowPanel.ActiveSelf);

        // The comparison is exact: a small first letter or a trailing space locks the button
        // again. The right phrase is repeated at the end because the click below needs an unlocked
        // button.
        foreach (var (text, isRight) in new[] { ("", false), ("good bye", false), ("Good bye", true), ("Good bye ", false),
            ("Good bye", true) })
        {
            window.LastConfirmTextBox.Text = text;
            Assert.Equal(isRight, window.LastConfirmButton.Interactable);
        }

        window.LastConfirmButton.Click();
        // The last panel appears only after the server has answered, so frames have to run first.
        RunUntil(() => window.DoneWindowPanel.ActiveSelf);
    }

    [Fact]
    public void TheProfilesFormForgetsWhatWasNotSent()
    {
        UserProfile.CreateUserProfile(
            new JObject { ["playerName"] = "ほのか", ["bodyTypeId"] = 2, ["voiceTypeId"] = 1, ["genderId"] = 2 }, reload: true);
        var form = Make<PlayerRegistration>("""
            <group class="PlayerRegistration" UserBodyType="B1 B2" UserVoiceType="V1" UserGenderType="G1">
              <field id="NameArea"/><group id="RegistButton" class="Button"/>
              <group id="B1" class="IndexableButton" index="0" BlackOut="D1"><group id="D1"/></group>
              <group id="B2" class="IndexableButton" index="1" BlackOut="D2"><group id="D2"/></group>
              <group id="V1" class="IndexableButton"/><group id="G1" class="IndexableButton"/>
            </group>
            """);
        // The stored body type 2 belongs to the button with index 1. The chosen button is the one
        // that is not dimmed, so the first is dimmed and the second is clear.
        Assert.Equal((true, false), Dimmed());
        form.UserBodyType[0].Click();
        form.NameArea.Text = "";
        Assert.Equal((false, true), Dimmed());
        // An empty name locks the button for sending.
        Assert.False(form.RegistButton.Interactable);

        // Switching the object off and on stands for leaving the form and coming back. The form
        // then reads the profile again, so the unsent choice and the emptied name are gone.
        form.Object.ActiveSelf = false;
        form.Object.ActiveSelf = true;
        Assert.Equal((true, false), Dimmed());
        Assert.Equal("ほのか", form.NameArea.Text);

        (bool, bool) Dimmed() => (form.UserBodyType[0].BlackOut!.ActiveSelf, form.UserBodyType[1].BlackOut!.ActiveSelf);
    }

    private T Make<T>(string markup)
        where T : Component
    {
        var made = Template.Read("window", markup, "window.xml", _ => null).Create<T>();
        Frame(2);
        return made;
    }
}
