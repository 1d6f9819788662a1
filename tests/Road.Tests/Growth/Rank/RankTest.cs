using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.UI;

namespace Quillfen.Tests;

/// <summary>What the tests of ranks and relations look at: the window in front, skill blocks, voices.</summary>
public abstract class RankTest : PlayerTest
{
    private readonly IDisposable _listening;

    private protected RankTest() => _listening = Messenger.Receive<SoundManagementRequest>().Subscribe(request =>
    {
        if (request is { Channel: SoundChannel.Voice, SoundEvent: SoundEvent.PlayNow })
        {
            Voices.Add(request.Clip?.Name ?? request.Filename);
        }
    });

    protected List<string> Voices { get; } = [];

    /// <summary>The ids in the visible skill blocks, from the top down.</summary>
    protected IEnumerable<int> ShownSkills => Driver.FindAll<SkillBlockView>().Select(block => block.SkillInfo!.SkillId);

    public override void Dispose()
    {
        _listening.Dispose();
        base.Dispose();
    }

    protected T Shown<T>() where T : Component => Driver.FindAll<T>().Single();

    protected bool IsShown<T>() where T : Component => Driver.FindAll<T>().Any();

    protected IconObject IconOf(int cardId) =>
        Driver.FindAll<HeroIconObject>().FirstOrDefault(icon => icon.CardId == cardId)
        ?? (IconObject)Driver.FindAll<SidekickIconObject>().Single(icon => icon.SidekickId == cardId);

    protected void Pick(int cardId)
    {
        Driver.Tap(IconOf(cardId).Object);
        Driver.Settle();
    }

    protected void Press(string button)
    {
        Tap(button);
        Driver.Settle();
    }

    /// <summary>Taps OK, has the request refused and gives it up.</summary>
    protected void GiveUp(string path)
    {
        Server.RefuseNext(path);
        Tap("OKButton");
        Press("CancelButton");
    }
}
