namespace Quillfen.Game.TeamEdit;

/// <summary>One equipment slot on a banner: locked, empty, or a skill with the mark of its grade.</summary>
public class EquipIcon : Component
{
    /// <summary>Skills below this id come from sidekicks and carry their grade as the last digit.</summary>
    public const int FirstUngradedSkillId = 4000000;

    private static readonly string[] GaugeMarks = [.. Enumerable.Range(1, 6).Select(grade => $"ui_icon_equip_gauge_{grade}")];

    [Fill] public Image IconImage { get; set; } = null!;
    [Fill] public Image GaugeIcon { get; set; } = null!;
    [Fill] public SceneObject Lock { get; set; } = null!;
    [Fill] public SceneObject Blank { get; set; } = null!;

    /// <summary>The empty slot of a hero whose skills the player doesn't choose.</summary>
    [Fill] public SceneObject Unused { get; set; } = null!;

    public Task Draw(SkillMaster skill)
    {
        ShowOnly(IconImage.Object);
        ShowGrade(GetGrade(skill));
        return UniUtility.SetFigure(IconImage, skill.GetIconFilename(), this, neverUnload: true);
    }

    public void DrawBlank(bool canBeFilled) => DrawWithoutSkill(canBeFilled ? Blank : Unused);

    public void DrawLock() => DrawWithoutSkill(Lock);

    private static int GetGrade(SkillMaster skill) =>
        skill.GetType() == typeof(SkillMaster) && skill.SkillId < FirstUngradedSkillId ? skill.SkillId % 10 : 0;

    private void DrawWithoutSkill(SceneObject mark)
    {
        ShowOnly(mark);
        ShowGrade(0);
    }

    private void ShowOnly(SceneObject shown)
    {
        IconImage.Object.ActiveSelf = shown == IconImage.Object;
        Lock.ActiveSelf = shown == Lock;
        Blank.ActiveSelf = shown == Blank;
        Unused.ActiveSelf = shown == Unused;
    }

    private void ShowGrade(int grade)
    {
        var mark = GaugeMarks.ElementAtOrDefault(grade - 1);
        GaugeIcon.Object.ActiveSelf = mark is not null;
        if (mark is not null)
        {
            ResourceLoader.AsyncSpriteLoad(GaugeIcon, mark, this, neverUnload: true);
        }
    }
}
