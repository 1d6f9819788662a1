using System.Globalization;
using Quillfen.Game.Battle;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.UI;

namespace Quillfen.Game.Character.Detail;

/// <summary>A skill with its icon, name, cost and description. Holding or tapping it shows what its statuses do.</summary>
public class SkillBlockView : Component
{
    private readonly LatestLoad _latest = new();
    private bool _isTelling;

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Image SubIcon { get; set; } = null!;
    [Fill(Optional = true)] public Text? SkillName { get; set; }

    /// <summary>The skill's View cost.</summary>
    [Fill(Optional = true)] public Text? ViewValue { get; set; }
    [Fill(Optional = true)] public Text? Description { get; set; }

    /// <summary>The cover shown when there is no skill.</summary>
    [Fill(Optional = true)] public SceneObject? Blank { get; set; }
    [Fill(Optional = true)] public Button? Button { get; set; }
    [Fill] public SceneObject PassiveViewArea { get; set; } = null!;
    [Fill] public SceneObject ActiveViewArea { get; set; } = null!;

    /// <summary>The skill drawn last.</summary>
    public SkillInfo? SkillInfo { get; private set; }

    /// <param name="achievedSkillEntityIds">The card's achieved skill-tree entries.</param>
    /// <param name="sealLv">The hero's seal level, which makes hero skills cheaper; 0 for none.</param>
    public Task Draw(SkillMaster skill, List<int>? achievedSkillEntityIds, int sealLv) =>
        Draw(skill, achievedSkillEntityIds, sealLv, skill.GetDescription(achievedSkillEntityIds));

    /// <summary>Draws a battle skill, with the cost modified by the invoker's state.</summary>
    public async Task Draw(BattleSkill skill, BattleCharacter invoker)
    {
        var info = new SkillInfo(skill.SkillId, invoker.BattleHero.SkillUpgradeStatus.AchievedSkillEntryIds);
        if (await DrawPictures(info, skill.FileName, skill.SubIconName))
        {
            ShowTiming(skill.CanExec(SkillTiming.Active, null));
            Write(skill.SkillName, skill.GetModifiedNeedView(invoker), skill.Description);
        }
    }

    /// <summary>
    /// Draws the skill without a seal, highlighting in orange the text that certain skill-tree entries add.
    /// </summary>
    public Task DrawWithOrangeDescription(
        SkillMaster skill, List<int>? achievedSkillEntityIds, List<int> orangeConditions) =>
        Draw(skill, achievedSkillEntityIds, 0, skill.GetOrangeTextDescription(orangeConditions, achievedSkillEntityIds));

    /// <summary>Draws the skill without a seal, with what it does otherwise than the one that it replaces in orange.</summary>
    public Task DrawSuccessor(SkillMaster skill, SkillMaster replaced, List<int>? achievedSkillEntityIds)
    {
        var isCostChanged = skill.GetUseView(achievedSkillEntityIds) != replaced.GetUseView(achievedSkillEntityIds);
        ViewValue?.Color = isCostChanged ? Theme.Current.Color("value.changed") : null;
        return Draw(skill, achievedSkillEntityIds, 0, SkillTextComparison.MarkChanges(
            skill.GetDescription(achievedSkillEntityIds), replaced.GetDescription(achievedSkillEntityIds)));
    }

    public void SetBlank() => Blank?.ActiveSelf = true;

    /// <summary>Shows a hint for each distinct status of the skill, and for its low-HP trigger.</summary>
    public async Task EmitStatusHint()
    {
        if (Blank?.ActiveSelf == true || SkillInfo is not { } info)
        {
            return;
        }

        var statuses = info.GetSkillEffectTiming().Select(timing => timing.GetSkill()?.SkillEffectJSON)
            .OfType<IStatusInfo>().Where(status => status.HasStatus()).Distinct();
        foreach (var status in statuses)
        {
            var (name, description) = (status.GetStatusName(), status.GetStatusDescription());
            if (name.Length == 0 || description.Length == 0)
            {
                continue;
            }

            var hint = await HintMessage.CreateStatusHintMessage(name, description, status.GetStatusId());
            if (!_isTelling)
            {
                return;
            }

            if (hint?.Hint != null)
            {
                Messenger.Publish(hint);
            }
        }

        if (PinchChecker.IsContainPinch(info))
        {
            Messenger.Publish(HintMessage.CreateHintMessage(HintType.Pinch, 0));
        }
    }

    protected override void OnStarted() => Button?.ShowWhilePressed(this, Tell, EndTelling);

    private void Tell()
    {
        _isTelling = true;
        EmitStatusHint().Forget();
    }

    private void EndTelling()
    {
        _isTelling = false;
        Messenger.Publish(HintMessage.CreateHintOffMessage());
    }

    private async Task Draw(SkillMaster skill, List<int>? achievedSkillEntityIds, int sealLv, string description)
    {
        var info = new SkillInfo(skill.SkillId, achievedSkillEntityIds);
        if (!await DrawPictures(info, skill.GetIconFilename(), skill.SubResourceName))
        {
            return;
        }

        ShowTiming(skill.TimingEntity.CanExec(SkillTiming.Active));
        var cost = skill.GetUseView(achievedSkillEntityIds);
        if (sealLv > 0)
        {
            cost = HeroCardSealModifier.GetModifiedView(sealLv, cost, skill.IsHeroSkill);
        }

        Write(skill.Name, cost, description);
    }

    /// <summary>False when a later draw has superseded this one.</summary>
    private async Task<bool> DrawPictures(SkillInfo info, string icon, string subIcon)
    {
        var draw = _latest.Begin();
        SkillInfo = info;
        Blank?.ActiveSelf = false;
        SubIcon.Object.ActiveSelf = subIcon.Length > 0;
        await Task.WhenAll(
            UniUtility.SetFigure(Icon, icon, this),
            subIcon.Length > 0 ? UniUtility.SetFigure(SubIcon, subIcon, this) : Task.CompletedTask);
        return draw.IsLatest;
    }

    private void ShowTiming(bool isActive)
    {
        ActiveViewArea.ActiveSelf = isActive;
        PassiveViewArea.ActiveSelf = !isActive;
    }

    private void Write(string name, int cost, string description)
    {
        SkillName?.Value = name;
        ViewValue?.Value = cost.ToString(CultureInfo.InvariantCulture);
        Description?.Value = description;
    }
}
