/*
 * Goes through the window in which the player sets up the cards lent to others, and checks both
 * what is sent to the server and what the slot holds afterwards. The constructor opens the window,
 * so a test begins with it on the screen. Most steps work on the Fire slot, where Honori stands
 * with her sidekick: a button is tapped within the slot, a picker or a further window is closed,
 * and then FireSlot, the banner or the bodies sent to the save address are compared.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Support;
using Quillfen.Game.TeamEdit;
using Xunit;

namespace Quillfen.Tests.Equipment;

public sealed class SupportSettingsTests : EquipmentTest
{
    private const string Save = "/api/support/save";
    private const int Honori = 1016, HonorisSidekick = 2016, OtherFireHero = 1033;

    public SupportSettingsTests() => Open(WindowMessage.CreatePlayerSupportEditWindow(Scene));

    /// <summary>
    /// The card is looked up at each use, so a check after a save sees what the slot holds by then.
    /// </summary>
    private static MySupportCard FireSlot => UserSupport.GetSupportCard(1, Element.Fire)!;

    [Fact]
    public void TheFireSlotOffersFireHeroesAndANewHeroKeepsOnlyTheSidekick()
    {
        (FireSlot.UseFanValue, FireSlot.UseSealSkillEffect) = (7, false);
        // The fan value and the seal setting have just been given values other than those expected
        // in the save, so that their reset can be seen.
        TapAndSettle("HeroButton", "Fire");
        var others = UserHeroCard.GetAllValues().Where(hero => hero.Element == Element.Fire && hero.CardId != Honori);
        Assert.Equal(others.Select(hero => hero.CardId).Order(), Shown<HeroIconObject>("Selector").Select(icon => icon.CardId).Order());

        PickHero(OtherFireHero);
        var expected = JObject.Parse($$"""
            { "positionId": 2, "heroCardId": {{OtherFireHero}}, "sidekickCardId": {{HonorisSidekick}}, "equipmentSkillIds": [null],
              "useFanValue": -1, "useSealSkillEffect": true }
            """);
        var sent = Assert.Single(Server.BodiesOf(Save));
        // The values are compared as text and only for the keys listed above, so further keys in
        // the body do no harm.
        Assert.All(expected.Properties(), key => Assert.Equal(key.Value.ToString(), sent[key.Name]!.ToString()));
        Assert.Equal(OtherFireHero, Banner("Fire").HeroIconObject.CardId);
    }

    [Fact]
    public void FansSkillsAndSidekickAreChangedWithoutLosingOneAnother()
    {
        // The ids are copied before anything changes, so that the first and third can be compared
        // after the saves.
        var skills = FireSlot.EquipmentSkillIds.ToList();
        TapAndSettle("ViewControlButton", "Fire");
        Tap("MinusSliderButton");
        TapAndSettle("CloseButton");

        TapAndSettle("EquipSkillButton", "Fire");
        // Confirming the picker without choosing empties the second slot, which becomes the 0
        // between the two skills that stay.
        TapAndSettle("Slot2");
        TapAndSettle("OKButton");
        TapAndSettle("CloseButton");

        TapAndSettle("SidekickIconButton", "Fire");
        TapAndSettle(GameText.Get("UI_REMOVE"));

        // Three saves, one for each change. Each must carry along what the earlier ones set, or
        // the checks below would find an old value.
        Assert.Equal(3, Server.BodiesOf(Save).Count);
        Assert.Equal((Honori, 0, 639), (FireSlot.HeroCardId, FireSlot.SidekickCardId, FireSlot.UseFanValue));
        Assert.Equal([skills[0], 0, skills[2]], FireSlot.EquipmentSkillIds);
        Assert.True(Driver.Sees("EmptySidekickButton", Driver.WaitFor("Fire")));
    }

    [Fact]
    public void ASidekickWhomAnUpdateHasTakenAwayHoldsUpNoChange()
    {
        // The slot still names the sidekick, but the master data no longer knows it. The new hero
        // must be saved all the same, with 0 in the sidekick's place.
        SidekickMaster.GetAllDatas().Remove(HonorisSidekick);
        TapAndSettle("HeroButton", "Fire");
        PickHero(OtherFireHero);
        Assert.Equal((OtherFireHero, 0), (FireSlot.HeroCardId, FireSlot.SidekickCardId));
    }

    [Fact]
    public void WhoTakesThePlaceOfAHeroWhoIsGoneGetsNoSidekick()
    {
        CardMaster.GetAllDatas().Remove(Honori);
        // The window does not notice the removal by itself, so it is drawn again. The hero's place
        // then counts as empty, and the sidekick who stood beside her is not passed on to the next
        // hero.
        Driver.FindAll<PlayerSupportEditPresenter>().Single().Redraw();
        Assert.True(Driver.Sees("EmptySidekickButton", Driver.WaitFor("Fire")));
        TapAndSettle("EmptyHeroButton", "Fire");
        PickHero(OtherFireHero);
        Assert.Equal((OtherFireHero, 0), (FireSlot.HeroCardId, FireSlot.SidekickCardId));
    }

    [Fact]
    public void AHeroLentWithoutHerSealHasNoneInTheDetailsEither()
    {
        FireSlot.UseSealSkillEffect = false;
        var hero = UserHeroCard.Find(Honori)!;
        // The sum leaves out the seal's share. The closing "<" is the start of the markup for the
        // weapon's share, so the number must end there and a longer one with the same first digits
        // does not match.
        var hp = $"{hero.Parameter.HP + hero.ParallelWeapon.Hp:N0}<";
        Driver.LongPress("HeroButton", Driver.WaitFor("Fire"));
        Driver.Settle();
        Assert.StartsWith(hp, Shown<HeroDetailParameterView>().HP.Value);
        CloseTop();

        // The same details are reached a second way, through the window for equipped skills, which
        // must pass on the seal setting too.
        TapAndSettle("EquipSkillButton", "Fire");
        TapAndSettle("Hero");
        Assert.StartsWith(hp, Shown<HeroDetailParameterView>().HP.Value);
    }

    [Fact]
    public void OnlyASidekicksSkillCarriesAGradeMark()
    {
        // At relations 100 and 64 the sidekicks teach their sixth and second grade; the third skill comes from a note.
        Assert.Equal([6, 2], FireSlot.EquipmentSkillIds.Take(2).Select(id => id % 10));
        Assert.Equal([true, true, false], Shown<EquipIcon>("Fire").Select(icon => icon.GaugeIcon.Object.ActiveSelf));
    }

    [Fact]
    public void ARefusedSaveLeavesTheBannerAsItWas()
    {
        TapAndSettle("HeroButton", "Fire");
        // The refusal is set up just before the pick, which is what sends the save. Cancelling the
        // error must leave both the stored card and the banner with Honori.
        Server.RefuseNext(Save);
        Driver.Tap(Shown<HeroIconObject>("Selector").Single(icon => icon.CardId == OtherFireHero).Object);
        TapAndSettle(GameText.Get("UI_CANCEL"));
        Assert.Equal((Honori, Honori), (FireSlot.HeroCardId, Banner("Fire").HeroIconObject.CardId));
    }

    [Fact]
    public void ASlotWithoutAHeroOffersOnlyHeroes()
    {
        var empty = Banner("Shadow");
        // A sidekick, skills and the fan setting all depend on a hero, so their buttons stay
        // disabled until one is chosen.
        Assert.All([empty.EmptySidekickButton, empty.EquipButton, empty.ModeChanger.ViewControlButton],
            button => Assert.False(button.Interactable));

        TapAndSettle("EmptyHeroButton", "Shadow");
        PickHero(Shown<HeroIconObject>("Selector")[0].CardId);
        TapAndSettle("EmptySidekickButton", "Shadow");
        Assert.NotEmpty(Shown<SidekickIconObject>("Selector"));
    }

    [Fact]
    public void WhatChangesNothingSavesNothing()
    {
        // The long press must open the details and not the picker that a tap opens, and it must
        // offer no power-up there.
        Driver.LongPress("HeroButton", Driver.WaitFor("Fire"));
        Driver.Settle();
        Assert.False(Driver.Sees("PowerUpModeButton") || Driver.Sees("Selector"));
        WindowMessage.CreateDestroyWindowMessage(Scene).Publish();

        foreach (var button in new[] { "EquipSkillButton", "ViewControlButton" })
        {
            TapAndSettle(button, "Fire");
            TapAndSettle("CloseButton");
        }

        TapAndSettle("PowerUpModeButton");
        // In this mode six slots show a power-up button and the HP values are gone; switching to
        // it sends no save either.
        Assert.Equal((6, 0), (Driver.FindAll("PowerUpButton").Count, Driver.FindAll("HpValue").Count));
        Assert.Empty(Server.BodiesOf(Save));
    }

    private MySupportBannerView Banner(string slot) => Driver.WaitFor(slot).Get<MySupportBannerView>()!;

    /// <summary>
    /// The picker must be open already, and the hero must be offered exactly once, or Single
    /// throws.
    /// </summary>
    private void PickHero(int cardId)
    {
        Driver.Tap(Shown<HeroIconObject>("Selector").Single(icon => icon.CardId == cardId).Object);
        Driver.Settle();
    }
}
