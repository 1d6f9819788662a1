/*
 * Opens the detail windows of heroes, sidekicks and lent heroes outside a battle and compares what
 * they show with the player's cards and the master data. A test may first call Start with changes
 * to the player's data, then opens a window by card id, by a named sample or by a message, and
 * reads it through Window and View. Changes to cards are made before the window opens, except
 * where the test is about reading a card again. Slots turns the equipment slots into a short text,
 * so that a whole row can be compared at once.
 */
using Quillfen.Engine.Workshop;
using Quillfen.Game.Cards;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Powerup.ParallelWeapon;
using Quillfen.Game.UI;
using Xunit;

namespace Quillfen.Tests;

public sealed class DetailWindowTests : PlayerTest
{
    private const string Lent = "SupportHeroDetailWindow";

    private SceneObject Window => Stage.WindowsOf(Scene).Top!;

    /// <summary>
    /// Cards 1055 and 1075 both show five stars, yet only the first has a second story, so the
    /// stars alone do not decide it.
    /// </summary>
    [Theory]
    [InlineData(1033, 3, false)]
    [InlineData(1084, 4, false)]
    [InlineData(1055, 5, true)]
    [InlineData(1075, 5, false)]
    public void StarsAndStoriesFollowTheRarity(int heroId, int stars, bool hasSecondStory)
    {
        // Hero 107 begins at rarity 2.
        Start(changes: """{ "heroes": { "107": { "rank": 5 } } }""");
        OpenHero(heroId);
        Tap("ProfileTab");

        var bar = View<DetailHeroNameBar>();
        Assert.Equal((stars, 6), (bar.StarArea.Count, bar.StarArea.Of));
        var stories = Window.FindAll<DetailStoryView>().Select(story => story.Story.ShownText).ToList();
        // Repeated texts count once and empty ones not at all, so a view without a story does not
        // pass for a second one.
        Assert.Equal(hasSecondStory ? 2 : 1, stories.Distinct().Count(story => story.Length > 0));
        Assert.False(Driver.Sees("DetailToggle") || Driver.Sees("ParameterView"));
    }

    [Fact]
    public void ThePlayersOwnCardNamesTheVoiceAsItWasChosen()
    {
        Start();
        // The voice is changed before the window opens. The expected text is the label by which a
        // voice is picked when a player is created, not the name of an actor.
        UserProfile.Instance!.VoiceType = VoiceType.C;
        Open("SidekickDetailWindow", "player");
        Tap("ProfileTab");
        Assert.Equal("落ちついた声", View<DetailCharacterView>().VoiceActorName.Value);
    }

    [Theory]
    [InlineData(1033, "")]
    [InlineData(1016, "<size=16><color=value.weapon>(+256)</color></size>")]
    [InlineData(1026, "<size=16><color=value.weaponMax>(+1,600)</color></size>")]
    public void TheWeaponsShareStandsBehindTheTotal(int heroId, string share)
    {
        OpenHero(heroId);

        var hp = View<HeroDetailParameterView>().HP;
        // GetHp already contains the weapon's share, so the bracket explains a part of the total
        // and adds nothing to it. The colour and size tags stand in Value, while ShownText must be
        // free of them.
        Assert.Equal($"{UserHeroCard.Find(heroId)!.GetHp():N0}{share}", hp.Value);
        Assert.DoesNotContain("<", hp.ShownText);
    }

    [Fact]
    public void AHeldValueTellsWhatItIsMadeOf()
    {
        OpenHero(1016);
        List<string?> hints = [];
        // The subscription has to be in place before the press. One long press sends two messages,
        // the hint itself and then one without a hint that takes it away, hence the null at the
        // end of the expected list.
        using var listening = Messenger.Subscribe<HintMessage>(message => hints.Add(message.Hint?.Detail));
        Driver.LongPress("HPButton");

        var hero = UserHeroCard.Find(1016)!;
        // The last figure is what remains of the total after the hero's own HP and the weapon's
        // 256 are taken off, so the three parts add up to GetHp.
        Assert.Equal([$"本人 {hero.Parameter.HP:N0}　商売道具 +256　刻印 +{hero.GetHp() - hero.Parameter.HP - 256:N0}", null], hints);
    }

    [Fact]
    public void AClickOnAHeldValueTellsItForTwoSecondsOrUntilTheNextTouch()
    {
        OpenHero(1016);
        // The pool also keeps notes that are not on show, so only the active ones count.
        static string[] Shown() => [.. HintPresenter.Instance.ObjectPool.Where(note => note.IsActive).Select(note => note.Title.Value)];

        Driver.Tap("HPButton");
        // The note is checked on both sides of its two seconds: still there after 1.8, gone after
        // 2.2.
        Driver.Seconds(1.8);
        Assert.Equal(["HPの内わけ"], Shown());
        Driver.Seconds(0.4);
        Assert.Empty(Shown());

        Driver.Tap("HPButton");
        // The second tap follows at once, so the first note has not run out by itself. Only the
        // newer one may be left.
        Driver.Tap("AtkButton");
        Assert.Equal(["攻撃力の内わけ"], Shown());
        WindowMessage.CreateDestroyAllWindowMessage(Scene).Publish();
        // Half a second is well short of the two seconds, so the note has gone with the windows
        // and not by its own time.
        Driver.Seconds(0.5);
        Assert.Empty(Shown());
    }

    /// <summary>
    /// In the expected text, skill is a filled slot, blank an open but empty one and lock a closed
    /// one, from the first slot to the third.
    /// </summary>
    [Theory]
    [InlineData(1033, "lock lock lock")]
    [InlineData(1055, "skill lock lock")]
    [InlineData(1026, "blank blank lock")]
    [InlineData(1116, "skill skill lock")]
    [InlineData(1016, "skill skill skill")]
    public void SlotsOpenWithSkillsRarityAndLimitBreak(int heroId, string slots)
    {
        // Without relations hero 103 has learned nothing from a sidekick, so even its first slot
        // stays locked.
        Start(changes: """{ "heroes": { "103": { "relations": null } } }""");
        OpenHero(heroId, teamId: 1);
        Tap("DetailToggle");
        Assert.Equal(slots, Slots());
    }

    [Fact]
    public void ALockTellsWhatOpensItAndThePageStaysBehindIt()
    {
        OpenHero(1055, teamId: 1);
        Tap("DetailToggle");
        // Index 1 is the second slot, and the title waited for is the one that belongs to slot 2.
        Driver.Tap(View<DetailSkillEquip>().Slots[1].LockButton.Object);
        Driver.WaitFor(GameText.Get("UI_EQUIP_SLOT2_CONDITION_TITLE"));
        Tap("CloseButton");
        Driver.Settle();
        Assert.Equal("skill lock lock", Slots());
    }

    [Fact]
    public void WhatAHeroDoesByItselfStandsBelowItsSkills()
    {
        OpenHero(1016);
        Tap("SkillsTab");
        var (hero, blocks) = (UserHeroCard.Find(1016)!, View<DetailSkillView>().Object.FindAll<SkillBlockView>());
        Assert.Equal(hero.Skills.Concat(hero.GetPassiveSkills()).Select(skill => skill!.Name),
            blocks.Select(block => block.SkillName!.Value));
        // One distinct X means that the blocks stand in a single column.
        Assert.Single(blocks.Select(block => block.Place.Extent.X).Distinct());
        // The last block's position is bounded on both sides, so a list that grows too long or is
        // spaced differently fails here.
        Assert.InRange(blocks[^1].Place.Extent.Y, 70, 200);
    }

    /// <summary>The player's own relations are with the player's own heroes.</summary>
    [Theory]
    [InlineData("fourSkills")]
    [InlineData("secret")]
    public void ALentHeroTellsOfNoRelationButThatToItsOwnSidekick(string sample)
    {
        Open(Lent, sample);
        Tap("RelationsTab");
        // The lent hero brings its own sidekick, which only SupportHeroCard knows, hence the cast.
        // Without one the list must be empty and the message NoRelations must stand in its place.
        var lent = ((SupportHeroCard)View<CharacterDetailWindow>().HeroCard).SideKick;
        Assert.Equal(lent is null ? [] : [lent.CardId], Window.FindAll<SidekickLoveIndexIcon>().Select(icon => icon.IconObject.SidekickId));
        Assert.Equal(lent is null, Driver.Sees("NoRelations"));
    }

    [Theory]
    [InlineData("fourSkills", true, "skill skill skill skill")]
    [InlineData("secret", false, "skill blank blank lock")]
    public void ALentHeroHasNoCommandsAndMayKeepItsValuesSecret(string sample, bool showsValues, string slots)
    {
        Open(Lent, sample);
        // When the owner keeps the values secret, the tab and the HP button give way to the
        // character view, so the third flag is the opposite of the first two.
        Assert.Equal((showsValues, showsValues, !showsValues),
            (Driver.Sees("ValuesTab"), Driver.Sees("HPButton"), Driver.Sees("CharacterView")));
        Assert.False(Driver.Sees("CharacterWatchButton"));
        Tap("DetailToggle");
        Assert.Equal(slots, Slots());
    }

    /// <summary>
    /// Hero 1055 is at level 47. A limit of 20 lowers it to 20, a limit of 50 leaves it at 47, and
    /// a fixed limit of 50 raises it to 50. Zero means no limit, even when it is marked as fixed.
    /// </summary>
    [Theory]
    [InlineData(20, false, "20")]
    [InlineData(50, false, "47")]
    [InlineData(50, true, "50")]
    [InlineData(0, true, "47")]
    public void AQuestsLevelLimitIsShown(int limit, bool isFixed, string level)
    {
        var option = new HeroSelectorOption { LevelLimit = limit, IsLevelLimitFix = isFixed };
        Open(WindowMessage.CreateHeroDetailWindow(Scene, 1055, 1, option: option));
        Assert.Equal(level, View<HeroDetailParameterView>().Lv.ShownText);
    }

    [Fact]
    public void OnReturnAnOwnCardIsReadAgainAndAnotherStays()
    {
        OpenHero(1055);
        // The card changes while its window is already open, so the new skin can appear only if
        // the window reads the card again on return.
        UserHeroCard.Find(1055)!.SkinId = 1;
        CoverAndReturn();
        Assert.EndsWith("_skin1", View<CharacterDicingImage>().Pattern);

        // This card is handed over with the message and is not one of the player's stored cards.
        // Reading it again by its id on return would put another card in its place or none at all.
        Open(() => WindowMessage.CreateHeroDetailWindow(Scene, 1044, 1, null,
            new UserHeroCard { CardId = 1044, Level = 1, VisualType = VisualType.Stand }));
        CoverAndReturn();
        Assert.Equal(1044, View<CharacterDetailWindow>().HeroCard.CardId);
    }

    [Fact]
    public void AMissingFigureLeavesAWindowThatCanBeReadAndClosed()
    {
        Start();
        var arguments = SampleCases.Of(Stage.Templates, Lent).Arguments();
        // No figure has this name, so loading it fails. The level, the back button and the closing
        // must work all the same, and the error must name the figure.
        arguments["supportHeroCard"]!["resourceName"] = "nobody";
        Run(() => Stage.OpenScene(Scene));
        new WindowMessage(Scene, Lent, OpenWindowType.OpenWindow, arguments).PublishWithOverlay();
        Driver.Settle();

        Assert.Equal("48", View<HeroDetailParameterView>().Lv.ShownText);
        Tap("BackButton");
        Driver.Settle();
        Assert.False(Driver.Sees("ValuesTab"));
        ExpectError("nobody");
    }

    /// <summary>
    /// A null address stands for a button that is on the screen but opens nothing for that card.
    /// </summary>
    [Theory]
    [InlineData("heroId", 1016, "CharacterWatchButton", "HeroWatchWindow")]
    [InlineData("heroId", 1016, "GreetingMemoryButton", "GreetingMemoryWindow")]
    [InlineData("heroId", 1016, "CharacterVisualChangeButton", "HeroSkinChangeWindow")]
    [InlineData("heroId", 1016, "CustomizeButton", "SpineCustomWindow")]
    [InlineData("heroId", 1072, "GreetingMemoryButton", null)]
    [InlineData("sidekickId", 2035, "CharacterWatchButton", "SidekickWatchWindow")]
    [InlineData("sidekickId", 2035, "GreetingMemoryButton", "GreetingMemoryWindow")]
    [InlineData("sidekickId", 2016, "CharacterViewChangeButton", "SidekickSkinChangeWindow")]
    [InlineData("sidekickId", 2035, "CharacterViewChangeButton", null)]
    [InlineData("sidekickId", 9994, "GreetingMemoryButton", null)]
    public void ACommandOpensItsWindowForTheCard(string key, int cardId, string button, string? address)
    {
        Open(key == "heroId" ? "HeroDetailWindow" : "SidekickDetailWindow", new JObject { [key] = cardId });
        List<WindowMessage> asked = [];
        // Listening begins only after the detail window is open, so the message that opened it is
        // not collected.
        using var listening = Messenger.Subscribe<WindowMessage>(asked.Add);
        Driver.TapAt(GameDriver.ScreenPoint(Driver.WaitFor(button)));

        // SingleOrDefault gives null when no window was asked for and throws when one tap asked
        // for several.
        Assert.Equal(address, asked.SingleOrDefault()?.Address);
        // Some windows take the card under the key of the row and others under cardId, so the
        // second is read when the first is absent. With no message there is nothing to compare and
        // the check passes.
        Assert.All(asked, message => Assert.Equal(cardId, message.Read(key, message.Read("cardId", 0))));
    }

    [Theory]
    [InlineData(2072, 35, true)]
    [InlineData(2035, null, false)]
    public void ASidekickShowsItsValuesAtTheRelationAndItsSalesBonuses(int sidekickId, int? relation, bool hasSecondBonus)
    {
        Open("SidekickDetailWindow", new JObject { ["sidekickId"] = sidekickId, ["relation"] = relation });

        var master = SidekickMaster.Find(sidekickId)!;
        // Without a relation the sidekick is shown with the values of level 1. For 2072 the
        // relation 35 is given, so the values are those of level 35.
        Assert.Equal($"{master.GetParameterByLevel(relation ?? 1)!.HP:N0}", View<SidekickDetailParameterView>().HP.ShownText);
        Assert.All(master.SalesBonus.Bonuses, bonus => Assert.True(Driver.Sees(bonus.Description)));
        Assert.Equal((hasSecondBonus, hasSecondBonus), (Driver.Sees("AddSkillTitle"), Driver.Sees("AddSalesIcon")));

        Tap("SkillsTab");
        Tap("EquipmentSkillBlockView");
        Driver.WaitFor("CloseButton");
    }

    /// <summary>
    /// Hero 1016 has a weapon of level 32 in the attacker form, so that forecast of +128 has no
    /// colour. Level 33 gives +132 and the colour of a gain, the guard form gives +16 and the
    /// colour of a loss, and a plain drawing leaves the colour out.
    /// </summary>
    [Theory]
    [InlineData(33, ParallelWeaponForm.Attacker, false, "<color=#DC3458>+132</color>")]
    [InlineData(32, ParallelWeaponForm.Guard, false, "<color=#1F6FC0>+16</color>")]
    [InlineData(32, ParallelWeaponForm.Guard, true, "+16")]
    [InlineData(32, ParallelWeaponForm.Attacker, false, "+128")]
    public void AWeaponsForecastColoursWhatChanges(int level, ParallelWeaponForm form, bool isPlain, string attack)
    {
        OpenHero(1016);
        var view = View<PWPowerUpStatusView>();
        view.Draw(UserHeroCard.Find(1016)!, level, form, isPlain);
        Assert.Equal(attack, view.AtkParameter.IncreaseValue!.Value);
    }

    [Fact]
    public void ThePickedNameBarFollowsTheLastTap()
    {
        Open("pickednamebar", new JObject());
        Messenger.Publish(new IconSelectMessage(1176, IconType.Hero, false));
        Driver.Settle();
        Assert.True(Driver.Sees("CharaTypeAntiHero") && Driver.Sees("NormalElementFrame"));

        Messenger.Publish(new IconSelectMessage(1016, IconType.Hero, false));
        Messenger.Publish(new IconSelectMessage(2035, IconType.Sidekick, false));
        // This last message carries true as its third argument and must not count as a pick, so
        // the bar stays with sidekick 2035, the one before it.
        Messenger.Publish(new IconSelectMessage(1055, IconType.Hero, true));
        Driver.Settle();
        var stars = Driver.WaitFor("StarArea").Get<Stars>()!;
        Assert.Equal((3, 3), (stars.Count, stars.Of));
        Assert.True(Driver.Sees(UserSidekickCard.Find(2035)!.Name) && Driver.Sees("CharaTypeSidekick"));
        Assert.False(Driver.Sees("CharaTypeHero") || Driver.Sees("LimitBreakElementFrame"));
    }

    private void OpenHero(int heroId, int? teamId = null) => Open(WindowMessage.CreateHeroDetailWindow(Scene, heroId, teamId));

    /// <summary>
    /// Puts another window in front and closes it again, so that the window below goes through its
    /// return. The one in front must have a CloseButton.
    /// </summary>
    private void CoverAndReturn()
    {
        Open(WindowMessage.CreateOpenFrontWindow(Scene, "EquipSkillInfoWindow"));
        Tap("CloseButton");
        Driver.Settle();
    }

    /// <summary>
    /// Hidden components are found as well, so a view can be read while another tab is in front.
    /// </summary>
    private T View<T>() where T : class => Window.Find<T>(includeHidden: true)!;

    /// <summary>
    /// Just one of the three parts should be active in a slot. If two were, their words would run
    /// together, as in "blanklock", and the comparison would fail.
    /// </summary>
    private string Slots() => string.Join(' ', Window.FindAll<DetailEquipSlot>().Select(slot => string.Concat(
        slot.Block.Object.IsActive ? "skill" : "", slot.Blank.IsActive ? "blank" : "", slot.LockButton.Object.IsActive ? "lock" : "")));
}
