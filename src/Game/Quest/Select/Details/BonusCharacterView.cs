/*
 * Draws a group's title and starts loading an icon for each hero or sidekick in it; the returned
 * task ends when the last icon is done.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Questselect;

/// <summary>One group of bonus characters under its title. An icon tells its bonus skill while it is pressed.</summary>
public sealed class BonusCharacterView : Component
{
    [Fill] public Text TitleBar { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public Template HeroSimpleIcon { get; set; } = null!;
    [Fill] public Template SidekickSimpleIcon { get; set; } = null!;

    public Task Draw(QuestBattleConditionSkillBonusGroup group)
    {
        TitleBar.Value = GameText.Get(group.DescriptionTextKey);
        // Template and loader are chosen together by card type. Any other type adds no icon, and
        // its finished task doesn't hold up the group.
        return Task.WhenAll(group.TargetCharacters.Select(character => character.CardType switch
        {
            CardType.Hero => Create<HeroSimpleIconObject>(HeroSimpleIcon, character).CreateIconAsyncFromStockId(character.StockId),
            CardType.Sidekick => Create<SidekickSimpleIconObject>(SidekickSimpleIcon, character).CreateIconAsync(character.StockId),
            _ => Task.CompletedTask,
        }));
    }

    private T Create<T>(Template template, QuestBattleConditionSkillBonusCharacter character) where T : Component
    {
        var icon = template.Create<T>(IconArea);
        // The hint needs both a button on the icon and a skill on the character. Its message is
        // made once here and reused at each press.
        if (icon.Object.Get<Button>() is { } button && character.Skill is { } skill)
        {
            var hint = HintMessage.CreateHintMessage(skill.Name, skill.GetDescription(null), HintType.Skill);
            button.ShowHintWhilePressed(this, () => hint);
        }

        return icon;
    }
}
