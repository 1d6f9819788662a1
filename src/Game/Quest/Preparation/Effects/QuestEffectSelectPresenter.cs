/*
 * Draws an icon for each effect in the shared QuestEffectSelectModel and keeps the dimming in step
 * with it. It never switches effects itself: QuestEffectDisplayPresenter changes the model on a
 * tap, and the model's Changed stream leads back here. The close buttons save the selection for
 * the quest, publish it and ask for the window to be destroyed.
 */
using Quillfen.Game.Character.Detail;

namespace Quillfen.Game.Quest.QuestEffect;

/// <summary>The icons of a quest's debuffs and buffs, dimmed while they are off. Closing the window keeps the choice.</summary>
public sealed class QuestEffectSelectPresenter : Component
{
    private QuestEffectSelectModel _model = null!;

    [Fill] public Template IconRef { get; set; } = null!;
    [Fill] public SceneObject BuffArea { get; set; } = null!;
    [Fill] public SceneObject DebuffArea { get; set; } = null!;
    [Fill] public List<Button> CloseButtons { get; set; } = [];

    public List<SkillIconObject> SkillIconObjects { get; } = [];

    public void Initialization(QuestEffectSelectModel model, int questId)
    {
        _model = model;
        DrawIcons();
        // Changed fires on subscribing, which sets the first dimming, so the icons must already be
        // drawn.
        model.Changed.Subscribe(_ => IconBlackOutSetting()).AddTo(this);
        CloseButtons.ForEach(button => button.OnTap(this, () => CloseEvent(questId)));
    }

    private void DrawIcons()
    {
        // False sorts before true, so debuffs are created first; the sort is stable and keeps the
        // quest's order within each group.
        foreach (var effect in _model.SkillEffect.OrderBy(effect => effect.IsBuff))
        {
            var icon = IconRef.Create<SkillIconObject>(effect.IsBuff ? BuffArea : DebuffArea);
            icon.CreateIcon(effect.SkillId);
            SkillIconObjects.Add(icon);
        }
    }

    private void IconBlackOutSetting()
    {
        foreach (var icon in SkillIconObjects)
        {
            var isOn = _model.NowSelectSkillIds.Contains(icon.SkillId);
            icon.Selected?.ActiveSelf = isOn;
            icon.BlackOut?.ActiveSelf = !isOn;
        }
    }

    private void CloseEvent(int questId)
    {
        QuestEffectSaveData.SaveSetting(questId, _model.GetSelectIds());
        Messenger.Publish(new QuestEffectSetMessage(_model.GetSelectIds()));
        WindowMessage.CreateDestroyWindowMessage(SceneName).Publish();
    }
}
