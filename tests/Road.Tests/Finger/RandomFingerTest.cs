using Quillfen.Engine.Workshop;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;
using Quillfen.Game.Questselect;
using Quillfen.Game.Shop;
using Quillfen.Game.Startup;
using Quillfen.LocalServer.Rules;
using Xunit;

namespace Quillfen.Tests;

/// <summary>
/// Lets a random finger loose on the grown player, who owns plenty of everything with an even seed, or with every sixth on a newcomer.
/// Now and then the server refuses requests, its answers are lost, or the clock jumps over midnight; with every fourth seed the line is
/// slow as well, and the finger seldom waits. A seed always takes the same course.
/// <c>FINGER="17 3000" ./test Road '*RandomFinger*'</c> repeats seed 17 for 3000 touches; "1-20 3000" takes twenty seeds. The log of
/// the tests says what each has seen and, for chosen seeds, every step.
/// </summary>
public abstract partial class RandomFingerTest : PlayerTest
{
    private const int Shares = 3, Errands = 6, UsualTouches = 750, TouchesBetweenComparisons = 30, TouchesBackIntoTheGame = 300;
    private const double LongestWait = 60, LongestTrouble = 9;
    private const int QuietFrames = 12;

    /// <summary>In hours. A computer that also runs another system is often ahead by as much.</summary>
    private const int JapansOffset = 9;

    private static readonly TimeSpan LongestRequest = TimeSpan.FromSeconds(90);

    private readonly FingerDiary _diary;
    private readonly Func<Uri, bool> _browser = Device.Browser;

    private protected RandomFingerTest()
    {
        _diary = new FingerDiary(Server);
        Device.Browser = _ => true;
    }

    private static bool IsChosen => Environment.GetEnvironmentVariable("FINGER") is not null;

    /// <summary>These lie over the connecting indicator.</summary>
    private bool IsAsked => WebManager.Instance.ErrorWindow is { Object.ActiveSelf: true } || IsShown<SimulatedStoreDialog>();

    private bool IsBusy => Host.Thread.HasJobs || Host.Assets.IsLoading || Host.Touches.IsBlocked || Host.Pending.Names.Count > 0
        || LoadingOverlay.IsRaised || WebManager.Instance.ConnectingWindow is { ActiveSelf: true };

    public static IEnumerable<TheoryDataRow<int, int>> Share(int share)
    {
        var words = (Environment.GetEnvironmentVariable("FINGER") ?? $"1-{Errands}").Split(' ');
        var seeds = Array.ConvertAll(words[0].Split('-'), int.Parse);
        var touches = words.Length > 1 ? int.Parse(words[1]) : UsualTouches;
        return Enumerable.Range(seeds[0], seeds[^1] - seeds[0] + 1).Where(seed => (seed - seeds[0]) % Shares == share)
            .Select(seed => new TheoryDataRow<int, int>(seed, touches))
            .DefaultIfEmpty(new(0, 0) { Skip = "The chosen seeds are in the other classes" });
    }

    public override void Dispose()
    {
        _diary.Dispose();
        Device.Browser = _browser;
        if (_diary.HasLostAnswers)
        {
            ExpectError(FingerDiary.LostAnswer);
        }

        base.Dispose();
    }

    protected void LetLoose(int seed, int touches)
    {
        var dice = new Random(seed);
        (Chance.Source, BattleChance.Source, Host.Looks) = (new Random(seed), new Random(seed), new Random(seed));
        (Luck.Source, Server.Seed) = (new Random(seed), seed);
        StartAs(seed);
        Open(HomeScene, []);
        Server.Delay = IsOnSlowLine(seed) ? ThrowDelay : null;
        var finger = new RandomFinger(Host, Driver, () => Server.Requests.Count, dice);
        try
        {
            BeginWithErrand(seed % Errands);
            for (var touch = 1; touch <= touches; touch++)
            {
                Touch(finger, dice);
                if (touch % TouchesBetweenComparisons == 0)
                {
                    CompareWithServer();
                }
            }

            ReturnToTheGame(finger);
            CompareWithLogin();
        }
        catch (Exception failure)
        {
            Assert.Fail($"FINGER=\"{seed} {touches}\" repeats this:\n{_diary.LastSteps}\n{failure}");
        }
        finally
        {
            Console.WriteLine($"Seed {seed}: {_diary.Summary}\n  {finger.Summary}");
            if (IsChosen)
            {
                Console.WriteLine(_diary.Steps);
            }
        }
    }

    /// <summary>
    /// To what few fingers find by themselves: a newcomer's next quest, a hero's own quest, the entry of the birthday, and rooms far from
    /// the home.
    /// </summary>
    private void BeginWithErrand(int errand)
    {
        switch (errand)
        {
            case 0 when Driver.FindAll("QuestButton").Any(Driver.CanReach):
                TapInTurn("QuestButton", "MainQuestButton");
                TapAndSettle("Button", Driver.FindAll<QuestBannerButton>().MaxBy(row => GameDriver.ScreenPoint(row.Object).Y)!.Object);
                break;
            case 1:
                TapInTurn("Grow", "SkillUpgradeButton");
                TapAndSettle(Driver.FindAll<HeroIconObject>().Single(icon => icon.CardId == HeroWithQuest).Object);
                TapAndSettle("OKButton");
                break;
            case 2:
                TapAndSettle("EtherPlusButton");
                break;
            case 3:
                TapAndSettle("Shop");
                break;
            case 4:
                TapAndSettle("OfficeButton");
                break;
            case 5:
                TapInTurn("OptionButton", "ItemListButton");
                break;
        }
    }

    private void Touch(RandomFinger finger, Random dice)
    {
        WaitForArrivals();
        var trouble = MakeTrouble(dice);
        var step = finger.Touch();
        if (dice.Next(5) > (Server.Delay is null ? 0 : 3))
        {
            WaitForCalm();
        }

        WaitForArrivals();
        _diary.Add(trouble + step);
        Assert.False(finger.IsStuck, $"No way leads out of {TouchTarget.PlacesOf(Host)}\n{TreeText.Of(Host)}");
    }

    /// <summary>A request of the last frame must have met the server before its trouble begins or its requests are counted.</summary>
    private void WaitForArrivals() => SpinWait.SpinUntil(() => Host.Thread.RunningJobs <= Server.HeldCount, LongestRequest);

    /// <summary>For a while, so that it makes no difference in which order requests arrive together.</summary>
    private string MakeTrouble(Random dice)
    {
        switch (dice.Next(80))
        {
            case 0 or 1:
                Server.RefuseAllFor(TimeSpan.FromSeconds(LongestTrouble / 2));
                return "(requests are refused) ";
            case 2 or 3:
                Server.DropAllFor(TimeSpan.FromSeconds(LongestTrouble));
                return "(answers are lost) ";
            case 4:
                Server.DropAllFor(TimeSpan.FromSeconds(1));
                return "(answers are lost for a second) ";
            case 5:
                Server.Clock.Advance(TimeSpan.FromHours(1));
                Device.ComeBack();
                return "(an hour later) ";
            case 6:
                // The game is not told, so that whatever is open meets the new day.
                Server.Clock.Advance(TimeSpan.FromDays(1));
                return "(a day later) ";
            case 7:
                Server.Clock.Advance(-TimeSpan.FromHours(JapansOffset));
                Device.ComeBack();
                return "(the clock is set right) ";
            default:
                return "";
        }
    }

    /// <summary>Until everything has ended that the last touch has begun, or waits for the player's answer.</summary>
    private void WaitForCalm()
    {
        var end = Host.Time.Now + LongestWait;
        for (var quiet = 0; quiet < QuietFrames && !IsAsked; quiet = IsBusy ? 0 : quiet + 1)
        {
            Driver.Frames();
            Assert.True(Host.Time.Now < end, $"Overlay or indicator stay up. Under way: {string.Join(", ", Host.Pending.Names)}\n{TreeText.Of(Host)}");
        }
    }

    /// <summary>The last trouble passes, and whoever was sent to the title logs in again.</summary>
    private void ReturnToTheGame(RandomFinger finger)
    {
        Driver.Seconds(LongestTrouble);
        WaitForCalm();
        for (var touch = 0; IsAsked || IsShown<TitlePresenter>(); touch++)
        {
            Assert.True(touch < TouchesBackIntoTheGame, $"No way leads back into the game\n{TreeText.Of(Host)}");
            _diary.Add(finger.Touch());
            WaitForCalm();
        }
    }
}
