namespace Quillfen.Game.Battle;

/// <summary>The hero's figure in the opening of a highlight: the damaged one while the hero is in a pinch.</summary>
public sealed class PreCutinView : Component, ICutinContent
{
    [Fill] public CharacterDicingImage Hero { get; set; } = null!;

    public async Task Initialization(BattleCharacter hero)
    {
        // Both are loaded now, so that the figure can change in the frame in which the hero is hit.
        var hasDamagedFigure = hero.HaveDamagedSkin();
        if (hasDamagedFigure)
        {
            await Draw(hero, isDamaged: true);
        }

        await Draw(hero, isDamaged: false);
        hero.Data.HpReact.Select(hp => hasDamagedFigure && PinchChecker.IsPinch(hero.Data.MaxHp, hp)).DistinctUntilChanged()
            .Subscribe(isDamaged => Draw(hero, isDamaged).Forget()).AddTo(this);
    }

    private Task Draw(BattleCharacter hero, bool isDamaged) => Hero.ShowCombatant(hero, DisplayType.BattleStatus, isDamaged);
}
