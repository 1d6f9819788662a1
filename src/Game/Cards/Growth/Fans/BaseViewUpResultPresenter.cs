/*
 * Shows a hero's fans before and after an increase, then plays the timeline between the two
 * counts.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

public sealed class BaseViewUpResultPresenter : GrowthResultPresenter
{
    [Fill] public Text BeforeValue { get; set; } = null!;
    [Fill] public Text AfterValue { get; set; } = null!;

    public Task InitializationAsync(int cardId, int beforeNumber)
    {
        var hero = OwnCards.Hero(cardId);
        // The old count has to be passed in, as the record supplies the new one.
        BeforeValue.SetNumber(beforeNumber);
        AfterValue.SetNumber(hero.Fan);
        AfterValue.Color = StatusView.ColorOf(hero.Fan != beforeNumber);
        return PlayTimeline(hero, beforeNumber, hero.Fan);
    }
}
