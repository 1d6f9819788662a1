using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>
/// One combatant, on the field or in reserve: its stats, skills and figure, and the record it was created from.
/// </summary>
public sealed partial class BattleCharacter : IDisposable
{
    /// <summary>The position id of every combatant that has gone back into the reserve.</summary>
    public const int SubPosition = 5;

    /// <summary>A combatant of a new battle.</summary>
    public BattleCharacter(
        UserBattleHero hero, int position, bool isSub, bool isEnemy, bool isBoss, ISkillRoutine? routine = null)
        : this(hero, BattleIdDispenser.Instance.BattleId, hero.NowHp, position, isSub, isEnemy, isBoss, routine, isSub)
    {
    }

    /// <summary>A combatant as it was saved.</summary>
    public BattleCharacter(
        UserBattleHero hero,
        int battleId,
        int nowHp,
        int position,
        bool isSub,
        bool isEnemy,
        bool isBoss,
        ISkillRoutine? routine,
        bool isTeamSubCharacter)
    {
        BattleHero = hero;
        Data = new BattleCharacterData(this, hero, battleId, position, isEnemy, isBoss, nowHp);
        Skill = new BattleCharacterSkill(hero, this, routine);
        IsSub = isSub;
        IsTeamSubCharacter = isTeamSubCharacter;
    }

    public UserBattleHero BattleHero { get; }

    public BattleCharacterData Data { get; }

    public BattleCharacterSkill Skill { get; }

    public BattleCharacterAnimation Animation { get; } = new();

    public int BattleId => Data.BattleId;

    public int PositionId => Data.PositionId;

    public bool IsEnemy => Data.IsEnemy;

    public bool IsBoss => Data.IsBoss;

    public int StockId => BattleHero.StockId;

    public VisualType VisualType => BattleHero.VisualType;

    public int SkinId => BattleHero.SkinId;

    public int DamageSkinId => BattleHero.DamageSkinId;

    public UserBattleSidekick? Sidekick => BattleHero.Sidekick;

    public bool HasVoice => BattleHero.HasVoice;

    /// <summary>Whether the combatant waits in the reserve now.</summary>
    public bool IsSub { get; private set; }

    /// <summary>Whether the combatant came into the battle as a reserve.</summary>
    public bool IsTeamSubCharacter { get; }

    public bool IsAlive => Data.NowHp > 0;

    /// <summary>Whether the combatant will survive its pending damage.</summary>
    public bool TemporaryIsAlive => Data.TemporaryNowHpBeforeCalculation > 0;

    /// <summary>Whether another combatant has taken this dead one's position, so that it cannot be revived.</summary>
    public bool IsReplaced
    {
        get
        {
            var side = BattleDataHolder.Instance.GetOwnSide(this);
            return Array.FindLastIndex(side, member => member.PositionId == PositionId) > Array.IndexOf(side, this);
        }
    }

    /// <summary>The element as modified by effects; use it for every element comparison.</summary>
    public Element GetElement() => Data.GetIgnoreElement() ? Element.None : Data.Element;

    /// <summary>Whether a status lets the combatant act last.</summary>
    public bool IsWait() => Data.NowOwnEffectReact.Has<SkillEffect.Wait>();

    public bool HasChangeHpStatus() => Data.NowOwnEffectReact.Has<SkillEffect.ChangeHp>();

    public string GetIconFilename() =>
        ResourceAddressBuilder.GetIconFilename(Data.Filename, ResourceCardType.Hero, VisualType, SkinId);

    public string GetFigureFilename() => GetFigureFilename(SkinId);

    /// <summary>The file name of the figure in its default skin.</summary>
    public string GetFigureBaseFilename() => GetFigureFilename(0);

    public string GetVoiceFilename(VoiceKind kind) => ResourceAddressBuilder.GetVoiceFilename(Data.Filename, kind);

    public string GetSpineFilename() => ResourceAddressBuilder.GetSpineFilename(Data.Filename);

    public bool HaveDamagedSkin() => AddressableUtility.Exists(GetFigureFilename(DamageSkinId));

    public bool HaveDamageVoice() =>
        AddressableUtility.Exists(GetVoiceFilename(VoiceKind.smallDamage))
        && AddressableUtility.Exists(GetVoiceFilename(VoiceKind.bigDamage));

    /// <summary>Takes a place on the field.</summary>
    public void SetMainPosition(int positionId)
    {
        Data.PositionId = positionId;
        IsSub = false;
        BattleDataHolder.Instance.AddCharacter(this);
    }

    /// <summary>Leaves the field for the end of the reserve.</summary>
    public void SetSubPosition()
    {
        Data.PositionId = SubPosition;
        IsSub = true;
        BattleDataHolder.Instance.AddReserve(this);
        Animation.Model?.SetActive(false);
    }

    private string GetFigureFilename(int skinId) =>
        ResourceAddressBuilder.GetFigureFilename(Data.Filename, ResourceCardType.Hero, VisualType, null, skinId);
}
