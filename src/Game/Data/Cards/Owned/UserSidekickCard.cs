namespace Quillfen.Game.Data;

/// <summary>
/// One of the player's sidekick cards. It has no level of its own: its stats follow its relation with each hero.
/// </summary>
public class UserSidekickCard : UserCard<UserSidekickCard, SidekickMaster>, ICard, ISerifable
{
    [JsonProperty("sidekickCardId")]
    public override int CardId { get; set; }

    [JsonProperty("visualType")]
    public VisualType VisualType { get; set; } = VisualType.Stand;

    public virtual IReadOnlyList<SkillMaster?> Skills => Row?.Skills ?? [];

    public virtual int LevelZone
    {
        get => Row?.LevelZone ?? 0;
        protected set { }
    }

    /// <summary>The level zones still to unlock.</summary>
    public int RemainLevelZone => SidekickMaster.MaxLevelZone - LevelZone;

    /// <summary>The stats at the first relation level.</summary>
    public virtual CardParameter Parameter
    {
        get => GetParameterOrZero(1);
        protected set { }
    }

    protected override CardType CardType => CardType.Sidekick;

    /// <summary>What the player holds of the items that raise its rank: its own heart, then the general one if there is one.</summary>
    public List<UserItem> GetHearts() =>
        [.. new[] { ItemMaster.GetSidekickHeart(this), ItemMaster.GetGeneralSidekickRankUpItem(this) }
            .OfType<ItemMaster>().Select(heart => UserItem.Find(heart.ItemId))];

    public bool HasHearts() => GetHearts().Exists(heart => heart.Value > 0);

    public virtual IReadOnlyList<SkillMaster?> GetSkills() => Skills;

    public virtual CardParameter? GetParameterByLevel(int level) => Row?.GetParameterByLevel(level);

    public virtual int GetHp() => Parameter.HP;

    public virtual int GetAtk() => Parameter.Attack;

    public virtual int GetAgility() => Parameter.Agility;

    public virtual int GetView() => Parameter.AddView;

    public virtual int GetHp(UserHeroCard hero) => GetParameter(hero).HP;

    public virtual int GetAtk(UserHeroCard hero) => GetParameter(hero).Attack;

    public virtual int GetAgility(UserHeroCard hero) => GetParameter(hero).Agility;

    public virtual int GetView(UserHeroCard hero) => GetParameter(hero).AddView;

    /// <summary>The office from the master row; profile overrides are ignored.</summary>
    public string GetAffiliationOfficeKey(bool isOverride = true) => Row?.AffiliationOffice ?? "";

    public SerifData GetRandomSerifDataOnHome(SerifData? prev) => SerifMaster.GetRandomSerifDataOnHome(this, prev);

    /// <summary>The key of the text that the card says in a situation.</summary>
    public virtual string GetSerifTextKey(VoiceKind kind)
    {
        var name = CharacterId == PlayerCharacter.CharacterId ? PlayerCharacter.VoiceResourceName : ResourceName;
        return $"serif_{name}_{kind}".ToUpperInvariant();
    }

    public virtual string GetIconFilename() => Row?.GetIconFilename(VisualType, SkinId) ?? "";

    public virtual string GetFigureFilename() => GetFigureFilename(VisualType);

    public virtual string GetFigureFilename(VisualType visualType) => Row?.GetFigureFilename(visualType, SkinId) ?? "";

    private CardParameter GetParameter(UserHeroCard hero) =>
        GetParameterOrZero(UserFavorability.GetFavorability(hero, this));

    private CardParameter GetParameterOrZero(int level) =>
        GetParameterByLevel(level) ?? MissingData.Report<CardParameter>((CardId, level)) ?? new CardParameter();
}
