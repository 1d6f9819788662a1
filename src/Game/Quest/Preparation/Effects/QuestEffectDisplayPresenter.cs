using Quillfen.Game.Cards;
using Quillfen.Game.UI;

namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>
/// Switches the effect whose icon is tapped, and describes those that are on: debuffs from the top, buffs from the bottom.
/// </summary>
public sealed class QuestEffectDisplayPresenter : Component
{
    private QuestEffectSelectModel _model = null!;

    [Fill] public SceneObject EmptySummary { get; set; } = null!;
    [Fill] public Template Banner { get; set; } = null!;
    [Fill] public SceneObject BannerArea { get; set; } = null!;

    public SEAddressConstant.SystemSEType BannerDisplaySEType { get; set; } = SEAddressConstant.SystemSEType.Swipe;

    /// <summary>At least one for each of the quest's effects; the free ones are hidden.</summary>
    public List<QuestEffectBanner> QuestEffectBanners { get; } = [];

    public void Initialization(QuestEffectSelectModel model)
    {
        _model = model;
        model.SkillEffect.ForEach(_ => AddBanner());
        model.GetSelectIds().ForEach(Show);

        model.Changed.Subscribe(_ => EmptySummary.ActiveSelf = model.NowSelectSkillIds.Count == 0).AddTo(this);
        model.Added.Do(_ => Audio.PlaySE(BannerDisplaySEType)).Subscribe(Show).AddTo(this);
        model.Removed.Subscribe(Hide).AddTo(this);
        Messenger.Receive<IconSelectMessage>().Where(icon => IsActive && icon.Type == IconType.Skill)
            .Subscribe(icon => Switch(icon.Id)).AddTo(this);
    }

    private void Switch(int skillId)
    {
        if (_model.NowSelectSkillIds.Contains(skillId))
        {
            _model.RemoveId(skillId);
        }
        else if (_model.FindEffect(skillId) is not null)
        {
            _model.AddId(skillId);
        }
    }

    private void Show(int skillId)
    {
        if (_model.FindEffect(skillId) is { } effect)
        {
            var banner = (effect.IsBuff ? QuestEffectBanners.FindLast(IsFree) : QuestEffectBanners.Find(IsFree)) ?? AddBanner();
            banner.DrawBanner(effect);
            banner.Object.ActiveSelf = true;
        }
    }

    // A free banner still knows the skill that it showed last.
    private void Hide(int skillId) =>
        QuestEffectBanners.Find(banner => !IsFree(banner) && banner.Master?.SkillId == skillId)?.Object.ActiveSelf = false;

    private QuestEffectBanner AddBanner()
    {
        var banner = Banner.Create<QuestEffectBanner>(BannerArea);
        banner.Object.ActiveSelf = false;
        QuestEffectBanners.Add(banner);
        return banner;
    }

    private static bool IsFree(QuestEffectBanner banner) => !banner.Object.ActiveSelf;
}
