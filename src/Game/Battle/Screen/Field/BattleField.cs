using Quillfen.Engine.Skeletons;
using Quillfen.Game.Spine;

namespace Quillfen.Game.Battle;

/// <summary>Gives every combatant on the field its model and its presenter.</summary>
public sealed class BattleField : Component
{
    public const string PresenterAddress = "BattleCharacterPresenter";
    public const string DefaultModelAddress = "spine_default_h01";

    /// <summary>The tag of a giant's holder, which a cut-in moves in place of the skeleton.</summary>
    public const string BigModelTag = "Spine_Big";

    private const string RunIn = nameof(AnimationPattern.BattleIn);

    /// <summary>The size of a model from which it is a giant; a hero's is 1.</summary>
    private const float BigModelSize = 1.5f;

    private static readonly Vector2 BossTouchSize = new(130, 250);

    private readonly Dictionary<int, Placed> _placed = [];

    [Fill] public SceneObject SpineArea { get; set; } = null!;
    [Fill] public SceneObject BattleCharacterPresenterArea { get; set; } = null!;
    [Fill] public SceneObject BossCharacterPresenterArea { get; set; } = null!;

    private static BattleDataHolder Battle => BattleDataHolder.Instance;

    private static BattlePositionConstants Positions => BattlePositionConstants.Instance;

    /// <summary>Null for a reserve that has not entered yet.</summary>
    public BattleCharacterPresenter? PresenterOf(BattleCharacter character) => _placed.GetValueOrDefault(character.BattleId)?.Presenter;

    /// <summary>Lifts model and presenter above a skill's dark fade, or puts them back.</summary>
    public void SetSkillCharacter(BattleCharacter character, bool isSkillCharacter)
    {
        character.GetSkeletonAnimationWrapper()?.SetSortingLayer(isSkillCharacter);
        var placed = _placed.GetValueOrDefault(character.BattleId);
        placed?.Presenter.SetHitFocus(isSkillCharacter);
        placed?.Mark?.SetHitFocus(isSkillCharacter);
    }

    /// <summary>A reserve that enters again after a continue loses what it had the first time.</summary>
    public async Task Add(BattleCharacter character)
    {
        var loading = LoadModel(character);
        var presenter = await (character.IsBoss ? CreateBossPresenter(character) : CreateAtFeet(PresenterAddress, character));
        var mark = character.IsBoss && Battle.StartEnemyCount > 1 ? await CreateBossMark(character) : null;
        var holder = CreateSpine(character, await loading);
        _placed.GetValueOrDefault(character.BattleId)?.Destroy();
        _placed[character.BattleId] = new Placed(holder, presenter, mark);
        await presenter.Initialization(character);
        await (mark?.Initialization(character) ?? Task.CompletedTask);
    }

    private async Task<SkeletonModel> LoadModel(BattleCharacter character)
    {
        try
        {
            return await ResourceLoader.Load<SkeletonModel>(character.GetSpineFilename(), this);
        }
        catch (AssetMissingException)
        {
            return await ResourceLoader.Load<SkeletonModel>(DefaultModelAddress, this);
        }
    }

    private async Task<BattleCharacterPresenter> CreateAtFeet(string address, BattleCharacter character)
    {
        var template = await ResourceLoader.Load<Template>(address, this);
        var presenter = template.Create<BattleCharacterPresenter>(BattleCharacterPresenterArea);
        presenter.Place.Position = Positions.GetRectTransform(character.PositionId, character.IsEnemy);

        // The two tables differ in scale, so one offset for all would leave some bars far from their model.
        var feet = Positions.GetTransform(character.PositionId, character.IsEnemy) * Screen.PixelsPerUnit;
        presenter.Body.Place.Position = feet - presenter.Place.Position;
        return presenter;
    }

    private async Task<BattleCharacterPresenter> CreateBossPresenter(BattleCharacter boss)
    {
        var address = new BossUIModel(Battle.BattleQuestEvent?.BossUIInformation).GetBossBattlePresenterAddress();
        var presenter = (await ResourceLoader.Load<Template>(address, this)).Create<BattleCharacterPresenter>(BossCharacterPresenterArea);
        presenter.Place.Position = Positions.GetBossRectTransform;
        var own = boss.BattleHero.BossTouchRect;
        presenter.SetBossButton(
            own?.GetPosition() ?? Positions.GetBossEnemyTouchAreaRectTransform(boss.PositionId, Battle.StartEnemyCount),
            own?.GetSize() ?? BossTouchSize);
        return presenter;
    }

    private async Task<BattleCharacterPresenter> CreateBossMark(BattleCharacter boss)
    {
        var mark = await CreateAtFeet(new BossUIModel(Battle.BattleQuestEvent?.BossUIInformation).GetBossMarkAddress(), boss);
        mark.IsMark = true;
        return mark;
    }

    private SceneObject CreateSpine(BattleCharacter character, SkeletonModel model)
    {
        var holder = new SceneObject(model.Name, SpineArea);
        holder.Place.Position = Positions.GetTransform(character.PositionId, character.IsEnemy);
        holder.Place.Scale = new Vector2(character.IsEnemy ? -1 : 1, 1);
        var isBig = model.Sheet.Size >= BigModelSize;
        holder.Tag = isBig ? BigModelTag : "";
        var skeleton = new Skeleton { Model = model };
        if (!Battle.IsBattleStart && model.Sheet.Motions.ContainsKey(RunIn))
        {
            // Stands ready behind the curtain. A reserve runs in as soon as it is there.
            (skeleton.Animation, skeleton.Speed) = (RunIn, 0);
        }

        (isBig ? new SceneObject("Skeleton", holder) : holder).Add(skeleton);
        skeleton.Animation = nameof(AnimationPattern.Idle);

        var selected = character.BattleHero.GetCustomData().GetNowSelectCustoms();
        var wrapper = new SkeletonAnimationWrapper(skeleton, selected, BattleModelCustomMaster.GetAllCustoms(character.StockId),
            character.PositionId);
        character.Animation.Model = wrapper;

        // The fallen of a resumed battle are not seen to fall a second time.
        wrapper.SetActive(character.IsAlive);
        return holder;
    }

    private sealed record Placed(SceneObject Holder, BattleCharacterPresenter Presenter, BattleCharacterPresenter? Mark)
    {
        public void Destroy()
        {
            Holder.Destroy();
            Presenter.Object.Destroy();
            Mark?.Object.Destroy();
        }
    }
}
