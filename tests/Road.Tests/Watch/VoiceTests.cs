/*
 * Taps voice buttons and checks which sound file is asked for, in the watch windows, where the
 * player's voice is chosen and for a card's greeting. No sound is heard: ListenTo collects the
 * file names from SoundManagementRequest messages, so it has to be called before the tap that is
 * judged. The greeting test also notes the music and the menu messages beforehand, to see that the
 * story gives them back.
 */
using Quillfen.Game.Character.Detail;
using Xunit;

namespace Quillfen.Tests;

public sealed class VoiceTests : PlayerTest
{
    /// <summary>
    /// A null voice means that the tap must ask for no sound. Labels recur in a locked and an
    /// unlocked row: the sidekick's line is silent with a relation of 99 and plays with the
    /// unchanged data, and 祭りのあと is silent until chapter 105 stands at 7.
    /// </summary>
    [Theory]
    [InlineData("SidekickWatchWindow", 2016, "いちばんの相棒", """{"heroes": {"101": {"relations": {"201": 99}}}}""", null)]
    [InlineData("SidekickWatchWindow", 2016, "いちばんの相棒", null, "voice_chuhachi_loveIndexMax")]
    [InlineData("HeroWatchWindow", 1055, "大看板", null, null)]
    [InlineData("HeroWatchWindow", 1016, "大看板", null, "voice_hisakahonori_rankMax")]
    [InlineData("HeroWatchWindow", 1016, "祭りのあと", null, null)]
    [InlineData("HeroWatchWindow", 1016, "祭りのあと", """{"chapters": {"105": 7}}""", "voice_hisakahonori_eventE")]
    public void AVoicePlaysOnceItIsUnlocked(string window, int cardId, string label, string? changes, string? voice)
    {
        Start(changes: changes);
        Open(window, new JObject { ["heroId"] = cardId, ["sidekickId"] = cardId });
        Tap("VoiceButton");
        var heard = ListenTo(SoundChannel.Voice);
        var button = Driver.WaitFor(label);
        // The line may lie outside the visible part of the list, where a tap would miss it.
        Driver.FindAll<ScrollArea>().Single().Show(button.Place, inMiddle: true);
        Driver.Tap(button);
        // SingleOrDefault gives null when nothing was heard and throws when two voices were, so
        // both kinds of row are covered.
        Assert.Equal(voice, heard.SingleOrDefault());
    }

    [Fact]
    public void ThePlayersOwnCardSpeaksInTheChosenVoice()
    {
        Open("SidekickWatchWindow", "player");
        Tap("VoiceButton");
        var heard = ListenTo(SoundChannel.Voice);
        Tap("ふだん");
        Assert.Equal($"voice_{PlayerCharacter.VoiceResourceName}_daily", Assert.Single(heard));
    }

    [Theory]
    [InlineData("PlayerVoiceSelectWindow")]
    [InlineData("PlayerInfoWindow")]
    public void AVoiceForThePlayersCharacterIsHeardWhenItIsChosen(string window)
    {
        Open(window);
        var heard = ListenTo(SoundChannel.Voice);
        Tap("V3");
        Assert.Equal("voice_player3_daily", Assert.Single(heard));
    }

    [Theory]
    [InlineData("heroId", 1016, "greeting_hisakahonori_h")]
    [InlineData("sidekickId", 2035, "greeting_okibi_s")]
    public void TheGreetingPlaysAndGivesBackTheDetailTheHeaderAndTheMusic(string key, int cardId, string label)
    {
        StartHome();
        Open(key == "heroId"
            ? WindowMessage.CreateHeroDetailWindow(HomeScene, cardId, null)
            : WindowMessage.CreateSidekickDetailWindow(HomeScene, cardId, 1));
        var music = SoundManager.Instance.NowPlayBGMRequest!.Filename;
        var menus = new List<(MenuMessage.MenuType, bool)>();
        using var listening = Messenger.Subscribe<MenuMessage>(message => menus.Add((message.Type, message.SetActive)));

        Tap("GreetingMemoryButton");
        Assert.Equal(label, WaitForStory().Label);
        Assert.NotEmpty(ReadStory());
        Driver.Settle();

        Assert.True(Driver.CanReach(Driver.WaitFor("GreetingMemoryButton")));
        // Only the last two messages count: everything is hidden first, then the upper menu
        // returns. The other order would leave it hidden.
        Assert.Equal([(MenuMessage.MenuType.All, false), (MenuMessage.MenuType.Over, true)], menus[^2..]);
        Assert.Equal(music, SoundManager.Instance.NowPlayBGMRequest?.Filename);
    }

    [Theory]
    [InlineData(CardType.Item, false)]
    [InlineData(CardType.Hero, true)]
    public void WithoutAGreetingTheWindowClosesAtOnce(CardType cardType, bool isFault)
    {
        Open(WindowMessage.CreateCharacterGreetingMemoryWindow(Scene, cardType, 1));
        Assert.Empty(Driver.FindAll<GreetingMemoryWindow>());
        Assert.False(LoadingOverlay.IsRaised);
        if (isFault)
        {
            ExpectError("no such card");
        }
    }

    private static List<string> ListenTo(SoundChannel channel)
    {
        // The list is returned empty and grows with each request on the channel, so read it after
        // the tap.
        List<string> heard = [];
        Messenger.Subscribe<SoundManagementRequest>(request => heard.AddRange(request.Channel == channel ? [request.Filename] : []));
        return heard;
    }
}
