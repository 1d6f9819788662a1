/*
 * Tests music, effects and volumes by listening to the mixed output as well as to the state of the
 * sources. Every clip is a constant 0.5, so the level heard is 0.5 times the volume for each sound
 * playing, and adding up levels tells how many sound at once. Requests go through Messenger or
 * Audio, and time must pass before their effect can be heard.
 */
using Xunit;

namespace Quillfen.Tests.Framework;

public class SoundManagerTests : GameTest
{
    /// <summary>
    /// The number of samples in one second, used as a clip length.
    /// </summary>
    private const int Second = SoundMixer.Rate;

    private readonly SoundManager _manager;

    public SoundManagerTests()
    {
        // Home music has an intro and a loop, battle music only a loop, so both ways of starting
        // are covered.
        Provide("bgm_home_intro", Second);
        Provide("bgm_home_loop", 10 * Second);
        Provide("bgm_battle_loop", 10 * Second);
        Provide("se_click", Second);
        Provide("se_swipe", Second);
        Provide(SEAddressConstant.ItemGet, Second);
        Provide(SEAddressConstant.LevelUp, Second);
        _manager = SoundManager.Instance;
    }

    private static void Provide(string name, int samples) => Assets.Current.Provide(name, Clip(name, samples));

    private static SoundClip Clip(string name, int samples) => new(name, Enumerable.Repeat(0.5f, samples).ToArray());

    private static void Play(params string[] effects) => Array.ForEach(effects, Audio.PlaySE);

    private static void Music(SoundEvent what, string name = "") =>
        Messenger.Publish(SoundManagementRequest.CreateBGMRequest(what, name, true, 0));

    /// <summary>
    /// The names of the music clips now playing, with BGMSource first. Two names mean that the loop
    /// is already lined up behind its intro.
    /// </summary>
    private string Playing => string.Join(" ", new[] { _manager.BGMSource, _manager.BGMLoopSource }
        .Where(source => source.IsPlaying).Select(source => source.Clip!.Name));

    [Fact]
    public void ALoopFollowsItsIntroOnTheSample()
    {
        var heard = new List<float>();
        Host.Sound.Heard += block =>
        {
            // Takes one of the two channels, so that the count can be compared with Second.
            for (var sample = 0; sample < block.Length; sample += 2)
            {
                heard.Add(block[sample]);
            }
        };
        Music(SoundEvent.PlayNow, "bgm_home");
        Frame();
        var silent = heard.TakeWhile(value => value == 0).Count();
        Pass(1.2);

        // Makes sure that the recording reaches past the one-second intro, as the level check
        // would otherwise miss the join.
        Assert.True(heard.Count - silent > Second);

        // Full volume throughout: a gap would be silent, an overlap twice as loud.
        Assert.All(heard.Skip(silent), value => Assert.Equal(0.4f, value, 0.001f));
        Assert.Equal("bgm_home_loop", Playing);
    }

    [Fact]
    public void TheSameMusicGoesOnAndStartsAgainAfterAFade()
    {
        Music(SoundEvent.PlayNow, "bgm_home");
        // Past the intro, so a restart would show up as the intro playing again.
        Pass(1.5);
        Music(SoundEvent.PlayNow, "bgm_home");
        Frame();
        Assert.Equal("bgm_home_loop", Playing);

        Music(SoundEvent.StopFade);
        Pass(0.5);
        // Halfway through the fade the volume has dropped from 0.8 to below 0.4. The next start
        // must bring it back to 0.8.
        Assert.InRange(_manager.BGMLoopSource.Volume, 0.3f, 0.4f);
        Pass(0.5);
        Assert.Equal("", Playing);

        Music(SoundEvent.PlayNow, "bgm_home");
        Frame();
        Assert.Equal("bgm_home_intro bgm_home_loop", Playing);
        Assert.Equal(0.8f, _manager.BGMSource.Volume);
    }

    [Fact]
    public void NewMusicEndsAFadeAndAFadeCanLeadToMusicWithAnIntro()
    {
        Music(SoundEvent.PlayNow, "bgm_battle");
        Music(SoundEvent.StopFade);
        Pass(0.5);
        Music(SoundEvent.PlayNow, "bgm_battle");
        // Long enough for the earlier fade to have ended the music, had the new request not
        // cancelled it.
        Pass(1);
        Assert.Equal("bgm_battle_loop", Playing);
        Assert.Equal(0.8f, _manager.BGMSource.Volume);

        Music(SoundEvent.PlayFade, "bgm_home");
        // The old music is still fading out here; the new one begins only after that.
        Pass(0.5);
        Assert.Equal("bgm_battle_loop", Playing);
        Pass(0.5);
        Assert.Equal("bgm_home_intro bgm_home_loop", Playing);
    }

    [Fact]
    public void TheEffectsOfAMomentSoundTogetherEachOnceAndALaterOneCutsThem()
    {
        var level = 0f;
        Host.Sound.Heard += block => level = block[^1];
        SoundVolume.SetVolume(SoundChannel.SE, 0.2f); // Each effect alone has a level of 0.1.
        _manager.SetVolume(SoundChannel.SE);
        _manager.SESource.Clip = Clip("thump", Second); // A timeline plays its sounds without asking.
        _manager.SESource.Play();
        Frame(2);
        Play("se_click", "se_swipe", "se_click");
        Frame(2);
        // Three sounds at 0.1 each: the thump, the swipe and one click, as the repeated click
        // counts once.
        Assert.Equal(0.3f, level, 0.001f);

        Pass(0.1);
        // A later effect cuts the earlier ones and the thump, leaving 0.1.
        Play("se_click");
        Frame(2);
        Assert.Equal(0.1f, level, 0.001f);
    }

    [Fact]
    public void AJingleOutlastsEveryEffectButNotItsScene()
    {
        var level = 0f;
        Host.Sound.Heard += block => level = block[^1];
        SoundVolume.SetVolume(SoundChannel.SE, 0.2f); // Each sound alone has a level of 0.1.
        _manager.SetVolume(SoundChannel.SE);
        foreach (var effect in new[] { SEAddressConstant.ItemGet, "se_swipe", "se_click" })
        {
            Play(effect);
            Pass(0.2);
        }

        // The jingle and the last click remain, as the click has cut the swipe. The scene message
        // then ends the jingle and leaves the click.
        Assert.Equal(0.2f, level, 0.001f);
        Messenger.Publish(new SceneMessage("Add_Home", SceneOperation.Add));
        Frame(2);
        Assert.Equal(0.1f, level, 0.001f);
    }

    [Theory]
    [InlineData("se_click", "se_click")]
    [InlineData(SEAddressConstant.ItemGet, SEAddressConstant.ItemGet)]
    [InlineData(SEAddressConstant.ItemGet, SEAddressConstant.LevelUp)]
    public void InAQuickSeriesOfOneEffectOrOfJinglesEachRingsOnBelowTheNext(string odd, string even)
    {
        var loudest = new List<float>();
        Host.Sound.Heard += block => loudest.Add(block.ToArray().Max());
        for (var i = 0; i < 5; i++)
        {
            Play(i % 2 == 0 ? odd : even);
            Frame(4);
        }

        // One alone has a level of 0.4.
        Assert.All(loudest.Skip(6), level => Assert.InRange(level, 0.65f, 1));
        Pass(0.5);
        // Back to the level of one sound, so the earlier ones no longer ring below the last.
        Assert.Equal(0.4f, loudest[^1], 0.001f);
    }

    [Fact]
    public void ThePlayersVolumeIsApplied()
    {
        SoundVolume.SetVolume(SoundChannel.BGM, 0.25f);
        // Applies the stored value to the music sources; the voice keeps its 0.8.
        _manager.SetVolume(SoundChannel.BGM);

        Assert.Equal(0.25f, _manager.BGMLoopSource.Volume);
        Assert.Equal(0.8f, _manager.VoiceSource.Volume);
    }
}
