/*
 * Drives the skeleton of one shown model together with an optional clip player beside it, so that
 * a pattern plays on both where both have it. Customisations and effect objects are delegated to
 * ModelCustoms, and changes of order or layer are passed on to it to keep the effects level with
 * the model. Death runs from the fall through a delayed dissolve, which can be undone; the tween
 * kept in a field links these steps.
 */
using Quillfen.Engine.Skeletons;
using Quillfen.Game.Battle;

namespace Quillfen.Game.Spine;

/// <summary>Controls one shown model: its animations, skin, outline, customisations and place in the draw order.</summary>
public sealed class SkeletonAnimationWrapper : IBattleModel
{
    public const string DefaultTurnEffectAddress = "TurnObject";

    private const string DamageSkin = "damage";
    private const string Death = nameof(AnimationPattern.Death);
    private const float DissolveSeconds = 1;

    private readonly ModelCustoms _customs;
    /// <summary>
    /// Null for a model without a clip player; the skeleton then animates alone.
    /// </summary>
    private readonly ClipPlayer? _clips;
    private Tween? _dissolving;

    /// <param name="skeleton">Has its model already.</param>
    /// <param name="all">Every customisation that the character could have; parts among them that are not selected are undone.</param>
    public SkeletonAnimationWrapper(Skeleton skeleton, IEnumerable<SpineCustomBase> selected, IEnumerable<SpineCustomBase> all, int order)
    {
        Skeleton = skeleton;
        _customs = new ModelCustoms(skeleton);
        _clips = skeleton.Object.Find<ClipPlayer>(includeHidden: true);
        // Needs the fields above. Order, layer and slots are set before the constructor returns,
        // but effects may still be loading, as nobody waits for this task.
        ReDraw(selected, all, order).Forget();
    }

    public Skeleton Skeleton { get; }

    public bool HaveDamagedSkin => Skeleton.Model!.HasSkin(DamageSkin);

    /// <summary>Replaces the customisations; completes when their effects have loaded.</summary>
    public Task ReDraw(IEnumerable<SpineCustomBase> selected, IEnumerable<SpineCustomBase> all, int order)
    {
        // Set before the selection, since effects copy the model's layer and order when they
        // finish loading. A redraw also takes the model out of the layer for skills.
        SetOrder(order);
        SetSortingLayer(isSkillCharacter: false);
        return _customs.Select(selected, all);
    }

    public bool HasAnimation(AnimationPattern pattern) => Skeleton.Has(pattern.ToString());

    public void SetAnimation(AnimationPattern pattern, bool loop)
    {
        // A figure that waits for the curtain stands still.
        Skeleton.Speed = 1;
        Skeleton.Play(pattern.ToString(), loop);
        PlaySimpleAnimation(pattern);
    }

    public void AddAnimation(AnimationPattern pattern, bool loop)
    {
        Skeleton.Queue(pattern.ToString(), loop);
        if (_clips is not null)
        {
            // The skeleton has a queue of its own; the clip player's is imitated by waiting out
            // the current clip.
            AddPlaySimpleAnimation(_clips, pattern).Forget();
        }
    }

    /// <summary>
    /// A model without a damaged skin keeps the normal one, even when damaged.
    /// </summary>
    public void SkinChange(bool damaged) => Skeleton.Skin = damaged && HaveDamagedSkin ? DamageSkin : SkeletonModel.NormalSkin;

    public void SetMaterialOutlineColor(OutlineColor color) =>
        Skeleton.Outline = color == OutlineColor.None
            ? default : Theme.Current.Color($"battle.outline.{color.ToString().ToLowerInvariant()}");

    public void SetActive(bool isActive) => Skeleton.Object.ActiveSelf = isActive;

    public void SetOrder(int order)
    {
        Skeleton.Order = order;
        // Effects hold their own copies of layer and order, so they must be told of each change.
        _customs.SortLikeModel();
    }

    /// <summary>Lifts the model and its effects above a skill's dark fade, or puts them back.</summary>
    public void SetSortingLayer(bool isSkillCharacter)
    {
        Skeleton.Layer = isSkillCharacter ? DrawLayers.SkillCharacter : DrawLayers.Default;
        _customs.SortLikeModel();
    }

    public IDisposable ShowParticles(string address) => _customs.Attach(address);

    /// <summary>
    /// With several such customisations selected, the last one decides.
    /// </summary>
    public string GetTurnEffectAddress() => _customs.FindTurnEffectAddress() ?? DefaultTurnEffectAddress;

    public void PlayTurnEffect() => _customs.PlayTurnEffect();

    public void Fall()
    {
        if (Skeleton.Has(Death))
        {
            Skeleton.Play(Death);
        }

        PlaySimpleAnimation(AnimationPattern.Death);
    }

    public Task Dissolve()
    {
        // Starts the fall unless it is already the current animation, so a fall in progress is not
        // restarted.
        if (Skeleton.Current != Death)
        {
            Fall();
        }

        // The fade waits for what is left of the longer death animation: with a skeleton of 2
        // seconds, a clip of 3 and 0.5 already played, it starts after 2.5 and takes 1 more.
        var fallen = Skeleton.Current == Death ? Skeleton.Time : 0;
        // Two running tweens would both write the dissolve value.
        _dissolving?.Cancel();
        _dissolving = Tween.To(Skeleton, () => Skeleton.Dissolve, value => Skeleton.Dissolve = value, 1f, DissolveSeconds)
            .After(Math.Max(0, Math.Max(Skeleton.LengthOf(Death), _clips?.LengthOf(Death) ?? 0) - fallen));
        return _dissolving.Task;
    }

    public void ReverseDissolve()
    {
        var dissolving = _dissolving;
        _dissolving = null;
        dissolving?.Cancel();
        // Reset after the cancel, so that the tween cannot overwrite the zero.
        Skeleton.Dissolve = 0;
    }

    private void PlaySimpleAnimation(AnimationPattern pattern)
    {
        // The clip player may lack a pattern that the skeleton has; it then keeps doing what it
        // did.
        if (_clips?.Has(pattern.ToString()) == true)
        {
            _clips.Play(pattern.ToString());
        }
    }

    private async Task AddPlaySimpleAnimation(ClipPlayer clips, AnimationPattern pattern)
    {
        await Frames.DelayScaled(clips.LengthOf(clips.Current), clips.Ended);
        PlaySimpleAnimation(pattern);
    }
}
