/*
 * Runs single story commands in scenes written as rows of text and checks what they leave behind:
 * lines, variables, figures, sound and picture effects. Play returns when the first line is shown,
 * so commands placed before that line have taken effect by then. ReadStory goes through the rest
 * and can call back at each line, and SkipStory ends the scene early to show what is cleaned up.
 */
using Quillfen.Game.Adv;
using Xunit;

namespace Quillfen.Tests;

public sealed class StoryCommandTests : ScriptTest
{
    /// <summary>
    /// These are the arguments of a Say row: the figure's id, an empty second one, the name to show
    /// and the picture.
    /// </summary>
    private const string Honori = "a - ほのり fg_hisakahonori_h01", Rento = "b - レント fg_akehashirento_h01", Kuro = "c - クロ fg_makuaikuro_h01";

    [Theory]
    [InlineData("Female", ": <b>{x} 2 お姉さん")]
    [InlineData("Male", ": <b>{x} 1 お兄さん")]
    [InlineData("Other", ": <b>{x} 3 座長さん")]
    public void TheFirstLineKnowsThePlayerWhoseNameIsNeverMarkup(string gender, string line)
    {
        // The name looks like both markup and a placeholder, and has to appear letter by letter.
        // In this raw string double braces insert a value and single ones are plain text.
        Start(changes: $$"""{ "name": "<b>{x}", "gender": "{{gender}}" }""");
        Play(":{playerName} {playerSex} {pronouns3}");
        Assert.Equal([line], ReadStory());
    }

    [Fact]
    public void RememberedValuesComeBackInTheTypeThatIsAskedFor()
    {
        (string Stored, string Type, object Value)[] cases =
        [
            ("12", "INT", 12), ("abc", "int", 0), ("1.5", "FLOAT", 1.5f), ("TRUE", "Bool", true), ("1", "BOOL", false),
            ("12", "STRING", "12"), ("", "STRING", ""), ("", "FLOAT", 0f), ("12", "DATE", "unset"),
        ];
        // Numbers are given before the empty values are dropped, so K8 keeps its number although
        // K6 and K7 are not set. Reading those two must give the type's default, "" or 0. The
        // unknown type DATE stores nothing, so the fallback "unset" comes back.
        var story = Play([
            .. cases.Index().Where(one => one.Item.Stored != "").Select(one => $"SetGameParameter K{one.Index} {one.Item.Stored}"),
            .. cases.Select((one, i) => $"GetGameParameter K{i} {one.Type}"), ":おわり"]);

        Assert.Equal(cases.Select(one => one.Value), cases.Select((_, i) => story.Variables.Get<object>($"K{i}", "unset")));
    }

    [Theory]
    [InlineData(101001, ": おかえり")]
    [InlineData(105006, ": はじめまして")]
    public void AStoryBranchesOnAClearedQuest(int questId, string line)
    {
        // The second scene has to be registered before Play, which packs the scenes it knows into
        // the book.
        Scenario("again", ":おかえり");
        // The condition puts its result in "seen", and Jump leaves only if that holds. Quest
        // 101001 is cleared at the start, so the story goes to "again"; 105006 is not, so the next
        // row is read.
        Play($"GetQuestClearCondition {questId} seen true", "Jump again seen", ":はじめまして");
        Assert.Equal([line], ReadStory());
    }

    [Fact]
    public void WhatAJumpLeadsToIsLoadedAhead()
    {
        Scenario("later", "Bg bg_story_cafe", ":あとで");
        Play(":さきに", "Jump later");
        // The story still stands at its first line, so the picture can be ready only if the target
        // of the jump was loaded in advance.
        Assert.True(AdvFiles.Load<Sprite>("bg_story_cafe").IsCompletedSuccessfully);
    }

    [Fact]
    public void TheSpeakerIsLitAndAThirdReplacesTheLongestSilent()
    {
        var story = Play(
            $"Say {Honori}", $"Say {Rento}", $"Say {Honori}", $"Say {Kuro}", "Off a", $"ShadowMaskCharacter {Rento}", ":……",
            $"Say {Rento}");
        var stages = new List<string>();
        // Writes the figures down from left to right at each line: "+" is fully lit, "#" is black
        // and no sign is in between. Eight rows give six entries, because Off and
        // ShadowMaskCharacter show no line. At the fourth, Kuro speaks and Rento leaves, as Honori
        // has spoken since. The line without a speaker leaves c lit.
        ReadStory(() =>
        {
            Driver.Seconds(0.5);
            stages.Add(string.Join(' ', story.Object.FindAll<AdvFigure>().OrderBy(one => one.Place.Position.X)
                .Select(one => one.Id + one.Figure.Tint.Red switch { 1 => "+", 0 => "#", _ => "" })));
        });

        Assert.Equal(["a+", "a b+", "a+ b", "c+ a", "c+ b#", "c b+"], stages);
    }

    /// <summary>
    /// Beside the middle of a picture there are a face, a fan and a wand, held out to the left. Where a face is on the screen shows when it
    /// changes.
    /// </summary>
    [Theory]
    [InlineData("fg_robatagoza_h01", "fg_hisakahonori_h01")]
    [InlineData("fg_honamitoto_h01", "fg_makuaikuro_h01")]
    [InlineData("fg_hisakahonori_h01", "fg_sodeyamafushigi_h01")]
    public void OfTwoOnTheStageBothFacesAreSeenWhole(string first, string second)
    {
        const int Cheek = 60;
        var story = Play($"Character a - a {first}", $"Character b - b {second}", ":……");
        Driver.Seconds(0.5);
        foreach (var figure in story.Cast.Figures)
        {
            // The positions count pixels row by row in a picture 640 wide, so the remainder is the
            // column: 1300 is column 20, too near the edge, as 60 to 580 is allowed.
            var seen = FindFace(figure.Figure);
            Assert.InRange(seen.Min(at => at % 640), Cheek, 640 - Cheek);
            Assert.InRange(seen.Max(at => at % 640), Cheek, 640 - Cheek);

            var behind = figure.Object.SiblingIndex;
            // Moved to the end, the figure is drawn over its siblings. If as many pixels of the
            // face change as before, the other figure covered none of it. The old place is
            // restored so that the next figure is tested in the original order.
            figure.Object.SiblingIndex = figure.Object.Parent!.Children.Count - 1;
            Assert.Equal(FindFace(figure.Figure).Count, seen.Count);
            figure.Object.SiblingIndex = behind;
        }
    }

    [Fact]
    public void MusicAndAmbienceFadeToTheirVolumesAndTheAmbienceEndsWithTheStory()
    {
        var story = Play("Bgm bgm_story_calm - 0.5 - 0 2", "Ambience se_rain true 0.25 - - 2", ":雨");
        var (music, rain) = (SoundManager.Instance.BGMSource, story.Sound.Ambience!);
        // The goal is the channel's own volume times the row's third argument, 0.5 for the music
        // and 0.25 for the rain.
        var goals = (Music: SoundVolume.GetVolume(SoundChannel.BGM) * 0.5f, Rain: SoundVolume.GetVolume(SoundChannel.SE) * 0.25f);
        // At the first line both are at or below half of their goals, so the fade is still going
        // on; after its two seconds they must match exactly.
        Assert.InRange(music.Volume / goals.Music, 0.01, 0.5);
        Assert.InRange(rain.Volume / goals.Rain, 0.01, 0.5);
        Driver.Seconds(2);
        Assert.Equal((goals, true), ((music.Volume, rain.Volume), rain.IsLoop));

        SkipStory();
        Driver.Settle();
        Assert.False(rain.IsAlive);
        // The music outlives the story and returns to the channel's full volume, which is twice
        // the goal of 0.5.
        Assert.Equal(goals.Music * 2, music.Volume);
    }

    [Fact]
    public void AVideoEffectDoesNotOutliveASkippedStory()
    {
        Play("VideoEffect OldTv true", "VideoEffect Shift true", "VideoEffect Shift false", ":昔");
        // Shift was switched on and off again before the first line, so OldTv alone is left. No
        // row ends it, which leaves that to the end of the story.
        Assert.Equal(["OldTv"], Host.PictureEffects.Active);
        SkipStory();
        Driver.Settle();
        Assert.Empty(Host.PictureEffects.Active);
    }
}
