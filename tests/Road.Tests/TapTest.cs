using Quillfen.Game.Adv;
using Quillfen.Game.Startup;
using Quillfen.Packing;

namespace Quillfen.Tests;

/// <summary>The game with everything that is packed for it, used by taps.</summary>
public abstract partial class TapTest : GameTest
{
    // Packs before the first test begins, which would take what that logs for its own.
    static TapTest() => PackCommand.Run(Sources);

    private protected TapTest()
    {
        Host.Assets.Mount(AssetBundle.Open(Path.Combine(Content, "builtin")));
    }

    protected static Sources Sources { get; } = Sources.Find(AppContext.BaseDirectory);

    /// <summary>The folder of the packed content.</summary>
    protected static string Content { get; } = Path.Combine(Sources.Made, "content");

    protected bool IsHome => Host.Scenes.Find("Add_Home") is not null;

    /// <summary>The player of the story that is on the screen.</summary>
    protected AdvEngine? Story => Driver.FindAll<AdvEngine>().FirstOrDefault(engine => engine.Reader.IsActive);

    /// <summary>Puts a text in the place of what stands in a field.</summary>
    protected void Write(string field, string text)
    {
        Tap(field);
        TextInput.Current.Press(TextKey.SelectAll);
        TextInput.Current.Insert(text);
    }

    protected void Tap(string nameOrText) => Driver.Tap(nameOrText);

    protected void TapAndSettle(string nameOrText, SceneObject? within = null)
    {
        Driver.Tap(nameOrText, within);
        Driver.Settle();
    }

    protected void TapAndSettle(SceneObject wanted)
    {
        Driver.Tap(wanted);
        Driver.Settle();
    }

    protected void TapInTurn(params string[] namesOrTexts) => Array.ForEach(namesOrTexts, name => TapAndSettle(name));

    /// <summary>The only visible component of a type.</summary>
    protected T Shown<T>() where T : Component => Driver.FindAll<T>().Single();

    protected bool IsShown<T>() where T : Component => Driver.FindAll<T>().Any();

    /// <summary>Waits until a screen is shown and no overlay covers it.</summary>
    protected T WaitForScreen<T>() where T : Component
    {
        Driver.WaitUntil(() => IsShown<T>() && !LoadingOverlay.IsRaised, typeof(T).Name);
        Driver.Settle();
        return Shown<T>();
    }

    /// <summary>Skips the home's tutorial and follows its pointer to the quests.</summary>
    protected void EndHomeTutorial()
    {
        Tap("SkipButton");
        Tap("クエスト");
        Driver.WaitFor("MainQuestButton");
        Driver.Settle();
    }

    /// <summary>Closes what greets a player on the first visit of a day.</summary>
    protected void CloseLoginBoardAndNews()
    {
        Tap("CloseButton");
        Driver.Settle();
        TapAndSettle(Shown<LoginInformationPopupWindow>().Button.Object);
    }

    /// <summary>Waits for a story and leaves it by its skip button. Returns its label.</summary>
    protected string SkipStory()
    {
        var story = WaitForStory();
        var label = story.Label;
        Driver.Tap("SkipButton", within: story.Object);
        return label;
    }

    /// <summary>Waits for a story and taps through it. Returns its lines as "name: text".</summary>
    /// <param name="onLine">Called while each line stands complete.</param>
    protected List<string> ReadStory(Action? onLine = null)
    {
        var (story, lines) = (WaitForStory(), new List<string>());
        var page = story.Page;
        while (true)
        {
            Driver.WaitUntil(() => story.IsEnded || page.IsActive, "the next line");
            if (story.IsEnded)
            {
                return lines;
            }

            Driver.WaitUntil(() => !page.IsTyping, "the end of the line");
            lines.Add($"{page.Speaker.ShownText}: {page.Words.ShownText}");
            onLine?.Invoke();
            Driver.Tap("AllRay", within: story.Object);
        }
    }

    protected AdvEngine WaitForStory()
    {
        Driver.WaitUntil(() => Story is { IsEnded: false }, "a story");
        return Story!;
    }
}
