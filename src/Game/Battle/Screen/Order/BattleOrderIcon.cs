using Quillfen.Game.Character;

namespace Quillfen.Game.Battle;

/// <summary>One action in the order bar. An enemy's icon announces the skill that it plans.</summary>
public sealed class BattleOrderIcon : Component
{
    private Tween? _move;
    private Tween? _grow;

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Panel Frame { get; set; } = null!;
    [Fill] public Image Element { get; set; } = null!;

    /// <summary>Shown while an enemy plans more than its normal attack.</summary>
    [Fill] public SceneObject SkillStandByEffect { get; set; } = null!;

    /// <summary>The cost of the planned skill.</summary>
    [Fill] public Text NeedView { get; set; } = null!;

    /// <summary>Shown while the held skill is aimed at the combatant.</summary>
    [Fill] public SceneObject TargetingEffect { get; set; } = null!;

    public static float SlideSeconds => Theme.Current.Motion("order").Seconds;

    public BattleCharacter BattleCharacter { get; private set; } = null!;

    private static Vector2 NormalScale => new(Theme.Current.Measure("battle.order.scale"));

    public void SetIcon(BattleCharacter character)
    {
        BattleCharacter = character;
        Icon.Picture = character.GetIconFilename();
        Element.Picture = character.GetElement().GetIconAddress();
        Frame.Colors = [Theme.Current.Color(character.IsEnemy ? "battle.side.enemy" : "battle.side.team")];
        TargetingEffect.ActiveSelf = false;
    }

    public void SetInitialPosition(Vector2 position)
    {
        Stop();
        Place.Scale = NormalScale;
        Place.Position = position;
    }

    public void MoveIcon(Vector2 destination)
    {
        Stop();
        Place.Scale = NormalScale;
        _move = Place.MoveTo(destination, SlideSeconds);
    }

    public void MoveIconToNowAttackPosition(Vector2 destination)
    {
        Stop();
        _grow = Place.ScaleTo(Theme.Current.Measure("battle.order.acting"), SlideSeconds);
        _move = Place.MoveTo(destination, SlideSeconds);
    }

    /// <param name="isFirst">Whether the icon stands for the action under way, or the next to come.</param>
    public void EmitThisTurnSkillEffect(bool isFirst)
    {
        var skill = BattleCharacter.Skill;
        DrawSkillEffect(!BattleCharacter.IsEnemy ? 0
            : isFirst ? skill.GetThisTurnSkillIndex(BattleCharacter) : skill.GetRoutineSkillIndex(BattleCharacter));
    }

    public void EmitNextTurnSkillEffect() =>
        DrawSkillEffect(BattleCharacter.IsEnemy ? BattleCharacter.Skill.GetRoutineNextTurnSkillIndex(BattleCharacter) : 0);

    protected override void OnCreated() => Messenger.Subscribe<TargetMessage>(DrawTargeting, Object);

    private void Stop()
    {
        _move?.Cancel();
        _grow?.Cancel();
    }

    /// <param name="skillIndex">0 is the normal attack, which is not announced.</param>
    private void DrawSkillEffect(int skillIndex)
    {
        var planned = skillIndex > 0 ? BattleCharacter.Skill.Skills.ElementAtOrDefault(skillIndex) : null;
        var cost = planned?.GetModifiedNeedView(BattleCharacter) ?? 0;
        SkillStandByEffect.ActiveSelf = planned != null;
        NeedView.Object.ActiveSelf = cost > 0;
        NeedView.SetNumber(cost, "D");
    }

    private void DrawTargeting(TargetMessage message) => TargetingEffect.ActiveSelf =
        Object.ActiveSelf && message is { SelectSkill: { } skill, Invoker: not null } && !skill.Target.IsWholeSide()
        && message.GetTargetList().Contains(BattleCharacter);
}
