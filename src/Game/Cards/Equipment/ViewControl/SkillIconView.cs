using Quillfen.Game.Battle;
using Quillfen.Game.Data.Parameter;
using Quillfen.Game.Character;
using SkiaSharp;

namespace Quillfen.Game.TeamEdit;

/// <summary>A skill's icon with its View cost before and after the seal. While it is pressed, a hint describes the skill.</summary>
public sealed class SkillIconView : Component
{
    private (string Name, string Description) _hint = ("", "");

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Image SubIcon { get; set; } = null!;
    [Fill] public Button Button { get; set; } = null!;
    [Fill] public SceneObject PassiveViewArea { get; set; } = null!;
    [Fill] public SceneObject ActiveViewArea { get; set; } = null!;
    [Fill(Optional = true)] public Text? ViewValue { get; set; }
    [Fill(Optional = true)] public Text? BeforeViewValue { get; set; }
    [Fill(Optional = true)] public Text? AfterViewValue { get; set; }

    /// <summary>The colour of the cost while a seal acts on it.</summary>
    public SKColor AfterViewColor { get; set; }

    public int SkillId { get; private set; }

    /// <param name="sealLevel">0 when the seal is not used.</param>
    public void Draw(SkillMaster skill, int sealLevel, List<int>? achievedSkillEntryIds)
    {
        SkillId = skill.SkillId;
        _hint = (skill.Name, skill.GetDescription(achievedSkillEntryIds));
        DrawKind(skill.GetIconFilename(), skill.SubResourceName, skill.Timing == SkillTiming.Active);
        var cost = skill.GetUseView(achievedSkillEntryIds);
        DrawCost(cost, HeroCardSealModifier.GetModifiedView(sealLevel, cost, skill.IsHeroSkill), sealLevel > 0);
    }

    /// <summary>Draws a skill in battle, at the cost that its user's state makes of it.</summary>
    public void Draw(BattleSkill skill, BattleCharacter invoker)
    {
        SkillId = skill.SkillId;
        _hint = (skill.SkillName, skill.Description);
        DrawKind(skill.FileName, skill.SubIconName, skill.CanExec(SkillTiming.Active, null));
        var cost = skill.GetModifiedNeedView(invoker);
        DrawCost(cost, cost, isSealed: false);
    }

    protected override void OnStarted()
    {
        Button.ShowHintWhilePressed(this, () => HintMessage.CreateHintMessage(_hint.Name, _hint.Description, HintType.Skill));
    }

    private void DrawKind(string icon, string subIcon, bool isActive)
    {
        ResourceLoader.AsyncSpriteLoad(Icon, icon, this);
        SubIcon.Object.ActiveSelf = subIcon.Length > 0;
        if (subIcon.Length > 0)
        {
            ResourceLoader.AsyncSpriteLoad(SubIcon, subIcon, this);
        }

        ActiveViewArea.ActiveSelf = isActive;
        PassiveViewArea.ActiveSelf = !isActive;
    }

    private void DrawCost(int before, int after, bool isSealed)
    {
        ViewValue?.SetNumber(after);
        BeforeViewValue?.SetNumber(before);
        AfterViewValue?.SetNumber(after);
        AfterViewValue?.Color = isSealed ? AfterViewColor : null;
    }
}
