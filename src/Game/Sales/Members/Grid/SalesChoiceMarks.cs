namespace Quillfen.Game.Sales;

/// <summary>Shows on a card whether it is chosen, or cannot be because its list is full.</summary>
public sealed class SalesChoiceMarks : Component
{
    private SalesCardChoice? _choice;
    private int _cardId;

    [Fill] public SceneObject SelectFrame { get; set; } = null!;
    [Fill] public SceneObject CanNotSelectFrame { get; set; } = null!;

    /// <summary>A recycled icon changes its card, but keeps its first choice for life.</summary>
    public void Follow(SalesCardChoice choice, int cardId)
    {
        _cardId = cardId;
        if (_choice is null)
        {
            _choice = choice;
            choice.Count.Subscribe(_ => Draw(choice)).AddTo(this);
        }

        Draw(_choice);
    }

    private void Draw(SalesCardChoice choice)
    {
        var isChosen = choice.Contains(_cardId);
        SelectFrame.ActiveSelf = isChosen;
        CanNotSelectFrame.ActiveSelf = !isChosen && choice.IsFull;
    }
}
