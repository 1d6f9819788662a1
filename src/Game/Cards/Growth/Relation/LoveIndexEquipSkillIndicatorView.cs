namespace Quillfen.Game.Powerup;

/// <summary>A lock until the sidekick teaches its equipment skill, then one lamp for each better grade of it.</summary>
public sealed class LoveIndexEquipSkillIndicatorView : Component
{
    [Fill] public List<ImageChangeSwitch> Indicators { get; set; } = [];
    [Fill] public SceneObject Lock { get; set; } = null!;

    public void Draw(int relationValue)
    {
        var grade = SidekickMaster.GetTaughtGrade(relationValue);
        Lock.ActiveSelf = grade is null;
        for (var i = 0; i < Indicators.Count; i++)
        {
            Indicators[i].SetSwitch(i < grade);
        }
    }
}
