namespace Quillfen.Game.Battle;

/// <summary>The band behind a cut-in's figures: it has the colour of an element and carries the name of the skill.</summary>
public sealed class CutinSkillBand : Component, ICutinContent
{
    [Fill] public Panel Band { get; set; } = null!;
    [Fill] public Text SkillName { get; set; } = null!;
    [Fill] public Text UserName { get; set; } = null!;
    [Fill] public Sign ElementSign { get; set; } = null!;

    /// <summary>Whether the skill is that of the invoker's sidekick.</summary>
    public bool IsOfSidekick { get; set; }

    public Task Initialization(BattleCharacter invoker)
    {
        UserBattleCharacter user = IsOfSidekick && invoker.Sidekick is { } sidekick ? sidekick : invoker.BattleHero;
        var element = user.Element.ToString().ToLowerInvariant();
        Band.Colors = [Theme.Current.Color($"element.{element}.pale"), Theme.Current.Color($"element.{element}.main")];
        ElementSign.Name = element;
        UserName.Value = user.Name;
        return Task.CompletedTask;
    }

    /// <summary>A signal of the timeline.</summary>
    public void DrawSkillName() => SkillName.Value = BattleDataHolder.Instance.NowExecutingActiveSkill?.SkillName ?? "";
}
