namespace Quillfen.Game.CardSelect;

/// <summary>Shows the "new" badge on a card with something that the player has not seen yet.</summary>
public sealed class CardCheckerPresenter : Component
{
    [Fill(Optional = true)] public List<Character.CardSelectCheckerBase> Checkers { get; set; } = [];
    [Fill] public SceneObject Checker { get; set; } = null!;

    /// <param name="cardId">0 for the "remove" cell, which is never new.</param>
    public void SetChecker(int cardId) =>
        Checker.ActiveSelf = cardId != 0 && Checkers.Exists(checker => checker.ExistCheck(cardId));
}
