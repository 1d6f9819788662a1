/*
 * Prepare collects the scene's views, and Place reaches only the views collected so far; the
 * remaining calls pass straight to the announcer or the directions, except WaitForFalls, which
 * looks at the combatants itself.
 */
namespace Quillfen.Game.Battle;

/// <summary>The scene as the rules see it: passes what they ask for on to the part that shows it.</summary>
public sealed class BattleStage : Component, IBattleStage
{
    private List<IBattleView> _views = [];

    [Fill] public BattleField Field { get; set; } = null!;
    [Fill] public BattleAnnouncer Announcer { get; set; } = null!;
    [Fill] public BattleDirections Directions { get; set; } = null!;

    public new async Task Place(BattleCharacter character, bool isRestored)
    {
        // Comes first, so that model and presenter exist when a view prepares for the entry.
        await Field.Add(character);
        await Task.WhenAll(_views.Select(view => view.PrepareEntry(character)));
    }

    public Task Prepare(BattleDataHolder battle)
    {
        // Hidden views are included, as a window that is still closed has to be prepared too.
        _views = [.. Object.Scene.Roots.SelectMany(root => root.FindAll<IBattleView>(includeHidden: true))];
        return Task.WhenAll(_views.Select(view => view.Prepare(battle)));
    }

    public Task PlayStartCutin() => Announcer.PlayStart();

    public Task PlayTurnView() => Announcer.PlayTurn();

    public Task PlayEndView() => Announcer.PlayEnd();

    public Task LoadDirection(BattleDirectionCondition direction) => Directions.Load(direction);

    public void EmitDirection(BattleDirectionCondition direction) => Directions.Emit(direction);

    public Task PlayDirection(BattleDirectionCondition direction) => Directions.Play(direction);

    public void HideDirections() => Directions.Hide();

    /// <summary>
    /// A combatant revived before its fall was seen counts as done and does not hold up the wait.
    /// </summary>
    public Task WaitForFalls() => Until(() =>
        Array.TrueForAll(BattleDataHolder.Instance.GetAllCharacter(), character => character.IsAlive || character.IsFallSeen));
}
