/*
 * Carries the run's save data to each sidekick icon. The base class's drawing has no parameter for
 * it, so SetData leaves it in a field and DrawIcon picks it up there.
 */
using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.Character.Detail;
using Quillfen.Game.Powerup;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A row of sidekicks during a run, which favours nobody: it draws no bonus marks.</summary>
public sealed class RoguelikeSidekickLoveIndexGridCellView : SidekickLoveIndexGridCellView
{
    private RogueSaveData? _saveData;

    public void SetData(List<int> ids, int heroId, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType infoType,
        RogueSaveData? saveData)
    {
        // Stored before the base gets the ids, so that icons drawn from then on see this row's
        // save data.
        _saveData = saveData;
        SetData(ids, heroId, filters, infoType, option: null);
    }

    protected override void DrawIcon(SidekickLoveIndexIcon icon, UserSidekickCard sidekick, int relation) =>
        ((RoguelikeSidekickLoveIndexIcon)icon).Draw(sidekick, relation, _saveData);
}
