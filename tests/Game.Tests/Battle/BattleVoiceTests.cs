/*
 * Plays voices through the real mixer and follows the level that comes out. The constructor
 * provides four clips and listens to each mixed block; `Play` publishes the requests together and
 * lets three seconds pass, and the tests then compare the sequence in `_heard`.
 */
using Quillfen.Game.Battle;
using Xunit;

namespace Quillfen.Tests.Battle;

/// <summary>Every voice is a steady level for half a second, so the mixed level tells which of them sound.</summary>
public sealed class BattleVoiceTests : GameTest
{
    private readonly List<int> _heard = [];

    public BattleVoiceTests()
    {
        new SceneObject("voices").Add<BattleVoiceManager>();
        // Powers of two give every combination its own sum: 7 can only be 1 + 2 + 4.
        foreach (var level in new[] { 1, 2, 4, 8 })
        {
            Host.Assets.Provide($"voice_{level}", new SoundClip("", [.. Enumerable.Repeat(level / 100f, SoundMixer.Rate / 2)]));
        }

        Host.Sound.Heard += block =>
        {
            var level = (int)MathF.Round(block[0] * 100 / SoundVolume.GetVoiceVolume());
            // Notes changes only, and skips silence.
            if (level != 0 && level != _heard.LastOrDefault())
            {
                _heard.Add(level);
            }
        };
    }

    [Fact]
    public void AThirdVoiceDoesNotCutOffTheFirst()
    {
        Play(new("voice_1"), new("voice_2"), new("voice_4"));
        Assert.Equal([7], _heard);
    }

    [Fact]
    public void TwoChainsPlayOneVoiceAfterTheOtherAndPassOverAMissingOne()
    {
        Play(new("voice_1", new("voice_2")), new("voice_gone", new("voice_4", new("voice_8"))));
        ExpectError("Resource load failed");
        ExpectError("voice_gone_is_missing");
        // Chains that overlapped would be heard as sums, such as 5 for 1 and 4.
        Assert.Equal([1, 2, 4, 8], _heard);
    }

    private void Play(params BattleVoiceRequest[] requests)
    {
        Run(() =>
        {
            Array.ForEach(requests, Messenger.Publish);
            return Task.CompletedTask;
        });
        Driver.Seconds(3);
    }
}
