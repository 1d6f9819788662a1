using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;

namespace Quillfen.Tests.Growth;

/// <summary>What the tests of ranks and relations look at: skill blocks, voices and sidekicks.</summary>
public abstract class RankTest : GrowthScreenTest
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

    protected SidekickIconObject SidekickIconOf(int cardId) =>
        Driver.FindAll<SidekickIconObject>().Single(icon => icon.SidekickId == cardId);

    protected void PickSidekick(int cardId) => TapAndSettle(SidekickIconOf(cardId).Object);
}
