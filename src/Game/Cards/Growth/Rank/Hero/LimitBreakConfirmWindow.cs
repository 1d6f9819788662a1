/*
 * Shows the hero's name and one icon for each item that the limit break takes. OK merely publishes
 * the confirm close message; the request that spends the items is made in
 * RankupPresenter.ExecRankUp, whose TakeStep opens this window.
 */
namespace Quillfen.Game.Powerup;

/// <summary>Asks before a limit break, and shows what it takes.</summary>
public sealed class LimitBreakConfirmWindow : WindowBase
{
    [Fill] public Text Question { get; set; } = null!;
    [Fill] public SceneObject IconArea { get; set; } = null!;
    [Fill] public Template ItemIcon { get; set; } = null!;
    [Fill] public Button OKButton { get; set; } = null!;

    public override void Initialization(WindowMessage message)
    {
        var hero = OwnCards.Hero(message.Read<int>("cardId"));
        Question.Value = GameText.Get("UI_LIMIT_BREAK_ASK", hero.Name);
        hero.GetLimitBreakItems().ForEach(item => ItemIcon.Create<RankUpItemValueView>(IconArea).Draw(item));
        OKButton.OnTap(this, () => WindowMessage.CreateRankUpConfirmCloseMessage(SceneName).Publish());
        OpenWindowAction().Forget();
    }
}
