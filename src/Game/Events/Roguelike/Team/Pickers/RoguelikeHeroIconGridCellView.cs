using Quillfen.Game.Cards;
using Quillfen.Game.Character;
using Quillfen.Game.TeamEdit;

namespace Quillfen.Game.Event.Roguelike;

/// <summary>A row of heroes during a run, which favours nobody: it draws no bonus marks.</summary>
public sealed class RoguelikeHeroIconGridCellView : HeroSelectGridCellView
{
    private RogueSaveData? _saveData;

    public void SetData(
        List<int>? ids, Dictionary<FilterKind, ISelectorFilter> filters, IconInfoType infoType, HeroSelectorOption? option,
        RogueSaveData? saveData)
    {
        (Option, _saveData) = (option, saveData);
        SetData(ids, filters, infoType);
    }

    protected override void DrawMarks(HeroIconObject icon, UserHeroCard card) =>
        ((RoguelikeHeroIconObject)icon).DrawRoguelikeContent(card.CardId, _saveData);
}
