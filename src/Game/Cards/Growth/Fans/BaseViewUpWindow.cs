/*
 * Connects the choice of pieces with the preview of a hero's fans. Initialization stores the id
 * and draws both presenters, then subscribes the preview to the chosen total.
 */
using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup;

/// <summary>Spends a hero's pieces on fans, who add to the hero's View.</summary>
public sealed class BaseViewUpWindow : WindowBase
{
    private int _cardId;

    [Fill] public BaseViewUpPresenter Presenter { get; set; } = null!;
    [Fill] public BaseViewUpConditionPresenter ConditionPresenter { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        // Stored first, because Draw and InitializationAsync look the hero up by it.
        _cardId = message.Read<int>("cardId");
        Draw();
        ConditionPresenter.Subscribe();
        ConditionPresenter.TotalReact.Subscribe(Presenter.DrawPredictFanNumber).AddTo(this);
        DrawAnewWithTrueRecords(() => ConditionPresenter.KeepChoice(Draw));
    }

    public override Task InitializationAsync(WindowMessage message) => Presenter.DrawCharacter(OwnCards.Hero(_cardId));

    public override void OnEnableAction(WindowMessage message) => Draw();

    private void Draw()
    {
        var hero = OwnCards.Hero(_cardId);
        // Resets the preview's starting count before the counters are set up for the same hero.
        Presenter.SetBaseStatus(hero);
        ConditionPresenter.Initialization(hero);
    }
}
