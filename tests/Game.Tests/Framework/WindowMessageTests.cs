/*
 * Checks the JSON and the window address that the WindowMessage makers build from their arguments.
 * The first test walks the table in Messages, where each row holds a made message beside the exact
 * compact text expected of it. The other two look at choices made inside a maker: which window
 * address is used, and which kinds of argument a general window accepts. No game runs here,
 * because the makers are plain static calls.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Friend;
using Xunit;

namespace Quillfen.Tests;

/// <summary>The makers of window messages that decide something or whose keys are written in an unexpected form.</summary>
public sealed class WindowMessageTests
{
    /// <summary>
    /// The name stands on both sides of the comparison, so a failing row tells which case broke.
    /// The text is compared whole, so key order and the difference between a number and a quoted
    /// number count too.
    /// </summary>
    [Fact]
    public void MakersWriteTheFormsThatTheWindowsRead() => Assert.All(Messages(), made =>
        Assert.Equal((made.Name, made.Json), (made.Name, made.Message.Json?.ToString(Formatting.None))));

    [Fact]
    public void AddressesFollowTheArguments()
    {
        Assert.Equal("NormalStoreWindow", WindowMessage.CreateStoreWindow("S", "", 1).Address);
        Assert.Equal("RecordCubeExchangeWindow", WindowMessage.CreateStoreWindow("S", "RecordCubeExchangeWindow", 1).Address);
        Assert.Equal("BreedChapterSelectWindow", WindowMessage.CreateChapterSelectWindow("S", [1], false, "").Address);
        // Only the last argument differs from the call before, so the logo alone decides between
        // the two chapter windows.
        Assert.Equal("ChapterSelectWindow", WindowMessage.CreateChapterSelectWindow("S", [1], false, "logo").Address);
    }

    [Fact]
    public void AGeneralWindowTakesAnObjectOrNothing()
    {
        WindowMessage Create(JToken argument) =>
            WindowMessage.CreateQuestGeneralWindowMessage("S", "A", argument, OpenWindowType.OpenWindow);
        // A JSON null token leaves the message without any Json, while an array is refused at once
        // with an ArgumentException.
        Assert.Null(Create(JValue.CreateNull()).Json);
        Assert.Throws<ArgumentException>(() => Create(new JArray()));
    }

    /// <summary>
    /// Similar makers differ on purpose in these rows: sidekick 0 is left out of the power up but
    /// written for the relation, and the job members are lists inside strings while the job start
    /// has real arrays.
    /// </summary>
    private static IEnumerable<(string Name, WindowMessage Message, string? Json)> Messages() =>
    [
        ("resume", WindowMessage.CreateResumeConfirmWindow("S", "なまえ", VoiceType.B, BodyType.HumanMale, Gender.Female),
            """{"name":"なまえ","voice":2,"body":"HumanMale","gender":2}"""),
        ("support list", WindowMessage.CreateBattleSupportSelectWindow("S", [], 1, [], null),
            """{"pos":"1","supports":"[]","event":[],"bannerAddress":null}"""),
        ("support choice", WindowMessage.CreateSupportSelectCloseMessage("S", 1, null, Quillfen.Game.Character.Element.Fire),
            """{"setType":"support","supportData":"null","supportElement":1,"pos":1,"destroyNum":1}"""),
        ("power up without sidekick", WindowMessage.CreateTeamCharacterPowerUpWindow("S", false, 5, 0),
            """{"isSupport":false,"cardId":5}"""),
        ("relation with sidekick 0", WindowMessage.CreateLoveIndexUpWindow("S", 5, 0), """{"cardId":5,"sidekickId":0}"""),
        ("detail without team", WindowMessage.CreateHeroDetailWindow("S", 5, null), """{"heroId":5,"teamId":null}"""),
        ("detail at a quest's level",
            WindowMessage.CreateHeroDetailWindow("S", 5, 1, option: new HeroSelectorOption { LevelLimit = 20, IsLevelLimitFix = true }),
            """{"heroId":5,"teamId":1,"levelLimit":20,"isLevelFix":true}"""),
        ("job members", WindowMessage.CreateSalesMemberConfirmWindow("S", [1, 2], [3]),
            """{"heroes":"[1,2]","sidekicks":"[3]"}"""),
        ("job start", WindowMessage.CreateSalesConfirmWindow("S", 1, 2, [3], [4]),
            """{"allocationId":1,"salesId":2,"characters":[3],"sidekicks":[4]}"""),
        ("friend", WindowMessage.CreateFriendActionResultWindow("S", FriendActionType.Approval), """{"type":"Approval"}"""),
        ("chapters without logo", WindowMessage.CreateChapterSelectWindow("S", [1], true, null),
            """{"chapterIds":"[1]","fromPortal":true}"""),
    ];
}
