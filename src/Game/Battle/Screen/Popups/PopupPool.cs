namespace Quillfen.Game.Battle;

/// <summary>The views of one kind of popup for every place of the field. It grows when all views of a place are in use.</summary>
internal sealed class PopupPool
{
    private const int TeamPlaces = 4;

    private readonly Dictionary<(int PositionId, bool IsEnemy), List<BattlePopupBase>> _places = [];
    private readonly Template _template;
    private readonly SceneObject _parent;
    private readonly float _highest;

    /// <param name="highest">In world units, where the views of a place above it begin.</param>
    public PopupPool(Template template, SceneObject parent, int enemyCount, float highest)
    {
        (_template, _parent, _highest) = (template, parent, highest);
        foreach (var (count, isEnemy) in new[] { (TeamPlaces, false), (enemyCount, true) })
        {
            for (var positionId = 0; positionId < count; positionId++)
            {
                _places[(positionId, isEnemy)] = [Create(positionId, isEnemy)];
            }
        }
    }

    /// <summary>A free view over the combatant; null if it does not stand on the field.</summary>
    public BattlePopupBase? Take(BattleCharacterData over)
    {
        if (!_places.TryGetValue((over.PositionId, over.IsEnemy), out var views))
        {
            return null;
        }

        if (views.TrueForAll(static view => view.IsSet))
        {
            views.Add(Create(over.PositionId, over.IsEnemy));
        }

        return views.Find(static view => !view.IsSet);
    }

    private BattlePopupBase Create(int positionId, bool isEnemy)
    {
        var view = _template.Create<BattlePopupBase>(_parent);
        var place = BattlePositionConstants.Instance.GetPopupTransform(positionId, isEnemy);
        view.SetInitializePosition(place with { Y = Math.Min(place.Y, _highest) });
        return view;
    }
}
