namespace Quillfen.Game.Character.Detail.HeroSkin;

/// <summary>The figure and skin that are being chosen for a hero.</summary>
public sealed class HeroSkinSelectModel(UserHeroCard hero)
{
    // One value, so that nobody is told of a new figure with the skin of the old one.
    private readonly ReactiveProperty<(VisualType VisualType, int SkinId)> _choice = new((hero.VisualType, hero.SkinId));

    public UserHeroCard Hero => hero;

    public VisualType NowSelectVisualType => _choice.Value.VisualType;

    public int NowSelectSkinId => _choice.Value.SkinId;

    /// <summary>Emits the current choice and every change.</summary>
    public Observable<(VisualType VisualType, int SkinId)> Choice => _choice;

    /// <summary>True from the first change on, even when a later one undoes it.</summary>
    public bool NeedSave { get; private set; }

    /// <summary>Another figure begins in its default skin.</summary>
    public void SetNowSelectVisualType(VisualType visualType)
    {
        if (visualType != NowSelectVisualType)
        {
            Choose(visualType, 0);
        }
    }

    public void SetNowSelectSkinId(int skinId)
    {
        if (skinId != NowSelectSkinId)
        {
            Choose(NowSelectVisualType, skinId);
        }
    }

    public List<CardSkinMaster> GetSkinMasters() =>
        CardSkinMaster.Find(hero.StockId).FindAll(skin => skin.CardType == CardType.Hero && skin.VisualType == NowSelectVisualType);

    /// <summary>The chosen figure's skin ids by group, both ascending. Group 0 holds the default and the damaged skin.</summary>
    public IEnumerable<IGrouping<int, int>> GetSkinGroups() => GetSkinMasters()
        .Concat([CardSkinMaster.CreateDefaultSkin(CardType.Hero), CardSkinMaster.CreateDamageSkin(CardType.Hero)])
        .OrderBy(skin => skin.GroupId).ThenBy(skin => skin.SkinId)
        .GroupBy(skin => skin.GroupId, skin => skin.SkinId);

    /// <summary>The buttons of one figure must share a checker, for each saves the whole list.</summary>
    public SkinTouchedCharacterChecker CreateChecker() => new(hero.StockId, NowSelectVisualType, CardType.Hero);

    private void Choose(VisualType visualType, int skinId)
    {
        NeedSave = true;
        _choice.Value = (visualType, skinId);
    }
}
