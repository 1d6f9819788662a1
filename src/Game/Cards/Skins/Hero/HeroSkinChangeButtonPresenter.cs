/*
 * Builds one button per skin group and rebuilds the column when the model's figure changes, since
 * each figure has its own groups. The buttons write their taps back into the same model.
 */
namespace Quillfen.Game.Character.Detail.HeroSkin;

/// <summary>The column of a figure's skin groups, with the default group at its foot.</summary>
public sealed class HeroSkinChangeButtonPresenter : Component
{
    private readonly List<HeroSkinSelectButton> _buttons = [];

    [Fill] public Template ButtonObject { get; set; } = null!;

    /// <summary>
    /// Choice emits its current value on subscribing, which creates the first buttons. A change of
    /// skin alone is filtered out and leaves them standing.
    /// </summary>
    public void Initialization(HeroSkinSelectModel model) =>
        model.Choice.DistinctUntilChangedBy(choice => choice.VisualType).Subscribe(_ => CreateButtons(model)).AddTo(this);

    private void CreateButtons(HeroSkinSelectModel model)
    {
        _buttons.DestroyAndClear();
        var checker = model.CreateChecker();
        foreach (var group in model.GetSkinGroups().Reverse())
        {
            var button = ButtonObject.Create<HeroSkinSelectButton>(Object);
            button.InitButton(group, model, group.Key, checker);
            _buttons.Add(button);
        }
    }
}
