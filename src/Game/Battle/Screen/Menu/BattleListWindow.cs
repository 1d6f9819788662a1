/*
 * Each drawer looks up its member anew: on preparation, when a member of the team falls or enters,
 * and when the list button is pressed.
 */
namespace Quillfen.Game.Battle;

/// <summary>The living members of the team with their skills, over the battle.</summary>
public sealed class BattleListWindow : Component, IBattleView
{
    /// <summary>One for each position of the team.</summary>
    [Fill] public List<BattleListCharacterDrawer> Drawers { get; set; } = [];

    public Task Prepare(BattleDataHolder battle)
    {
        // Subscribed before the first drawing, which has figures to load, so that a change in the
        // meantime is not missed.
        Messenger.Receive<CharacterDeathMessage>().Where(message => !message.IsEnemy).Subscribe(_ => DrawCharacter().Forget()).AddTo(this);
        Messenger.Receive<CharacterEmitMessage>().Where(message => !message.IsEnemy).Subscribe(_ => DrawCharacter().Forget()).AddTo(this);
        return DrawCharacter();
    }

    public Task DrawCharacter() => Task.WhenAll(Drawers.Select(Draw));

    private static Task Draw(BattleListCharacterDrawer drawer)
    {
        // Should several living members have the same position, the last in the list wins; with
        // none, the drawer is hidden.
        var member = Array.FindLast(BattleDataHolder.Instance.TeamList, member => member.IsAlive && member.PositionId == drawer.PosId);
        drawer.Object.ActiveSelf = member != null;
        return member is null ? Task.CompletedTask : drawer.Draw(member);
    }
}
