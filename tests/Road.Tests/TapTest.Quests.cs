using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Support;
using Xunit;

namespace Quillfen.Tests;

public abstract partial class TapTest
{
    private const int FramesPerLook = 30, MostTaps = 30;

    /// <summary>What leads on from each screen of a quest, and from the title back into it.</summary>
    private static readonly string[] WaysOn =
        ["SkipButton", "BattleButton", "HomeButton", "ReturnButton", "運びこむ", "同意する", "TapArea"];

    private int _frames;

    /// <summary>Goes on through stories, preparations and battles, these on auto. Fails when a screen offers no way on.</summary>
    protected void PlayUntil(Func<bool> holds)
    {
        BattleMode.Instance.SetAutoMode(true);
        for (var taps = 0; taps < MostTaps; taps++)
        {
            Driver.WaitUntil(() => holds() || (++_frames % FramesPerLook == 0 && FindWayOn() is not null), "a way on");
            if (holds())
            {
                return;
            }

            // At once: a story that ends by itself takes its button away, and a tap that misses is made again.
            Driver.TapAt(GameDriver.ScreenPoint(FindWayOn()!));
        }

        Assert.Fail("The taps lead nowhere");
    }

    /// <summary>Plays a new player's first quest, with its lesson in fighting, until the home is there.</summary>
    protected void PlayToHome()
    {
        Scene? played = null;
        bool IsNextEvent() => SceneManager.Instance.NowMainScene != played && Driver.Sees("AutoButton");
        while (!IsHome)
        {
            Driver.WaitUntil(() => IsHome || IsNextEvent(), "the next event or the home scene");
            if (IsHome)
            {
                break;
            }

            played = SceneManager.Instance.NowMainScene;
            if (Story is null)
            {
                FightFirstBattle();
            }
            else
            {
                ReadStory();
            }
        }
    }

    private void FightFirstBattle()
    {
        Tap("SkipButton");
        Tap("AutoButton");
        Driver.WaitUntil(() => BattleDataHolder.Instance.End is not null, "the end of the battle");
        Tap("HomeButton");
    }

    private SceneObject? FindWayOn() => Host.Touches.IsBlocked || LoadingOverlay.IsRaised
        ? null
        : WaysOn.SelectMany(name => Driver.FindAll(name))
            .Concat(Driver.FindAll<BattleSupportBanner>().Select(row => row.Object))
            .FirstOrDefault(Driver.CanReach);
}
