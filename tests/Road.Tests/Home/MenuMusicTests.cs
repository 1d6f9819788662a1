/*
 * Checks that opening a menu scene replaces the music of a battle with the one that suits the
 * scene and its argument. The same scene may need different music: a return from quest 301001
 * through the portal keeps the portal's tune, while a plain quest selection gets the daytime one.
 */
using Xunit;

namespace Quillfen.Tests;

/// <summary>Every room of the menu has music of its own, whichever quest or room the player comes from.</summary>
public sealed class MenuMusicTests : PlayerTest
{
    private const string BackAtATree = """{ "skillTree": { "IsBackSkillTree": true, "HeroCardId": 1016 }, "back": true }""";

    [Theory]
    [InlineData(SceneCategory.Add_Home, "{}", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Powerup, "{}", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Powerup, BackAtATree, "bgm_home_day")]
    [InlineData(SceneCategory.Add_Teamedit, "{}", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Gacha, "{}", "bgm_scout")]
    [InlineData(SceneCategory.Add_Shop, "{}", "bgm_shop")]
    [InlineData(SceneCategory.Add_Sales, "{}", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Questselect, """{ "event": false, "back": false }""", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Questselect, """{ "back": true, "questId": 101001 }""", "bgm_home_day")]
    [InlineData(SceneCategory.Add_Questselect, """{ "back": true, "questId": 501001 }""", "bgm_home_evening")]
    [InlineData(SceneCategory.Add_Questselect, """{ "back": true, "questId": 301001, "fromPortal": true }""", "bgm_story_merry")]
    [InlineData(SceneCategory.Add_Home, """{ "back": true, "questId": 301001, "fromPortal": true }""", "bgm_story_merry")]
    [InlineData(SceneCategory.Add_Home, """{ "back": true, "eventId": 60, "fromRoguePortal": true }""", "bgm_map")]
    public void ARoomEndsTheMusicOfABattle(SceneCategory room, string argument, string music)
    {
        Start();
        // The boss music must be playing before the room opens; otherwise a room that asks for no
        // music at all could not be told from one that does.
        Audio.PlayBGM("bgm_boss");
        Driver.Settle();
        Open(room.ToString(), JObject.Parse(argument));
        // Compares only the beginning, so a file name with an ending still matches.
        Assert.StartsWith(music, SoundManager.Instance.NowPlayBGMRequest!.Filename);
    }
}
