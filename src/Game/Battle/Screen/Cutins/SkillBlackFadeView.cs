namespace Quillfen.Game.Battle;

/// <summary>Darkens the field during a skill, and lifts its invoker and targets above the dark.</summary>
public sealed class SkillBlackFadeView : Component
{
    private const float Darkness = 0.4f;
    private const float Seconds = 0.2f;

    private readonly List<BattleCharacter> _characters = [];
    private Tween? _fade;

    [Fill] public Panel BlackImage { get; set; } = null!;

    public BattleField Field => field ??= Object.FindAbove<BattleField>()!;

    public void StartFade()
    {
        ChangeSort();
        BlackImage.Object.ActiveSelf = true;
        FadeTo(Darkness);
    }

    public void EndFade() => FadeTo(0).Then(() =>
    {
        BlackImage.Object.ActiveSelf = false;
        BackSort();
    });

    public void ChangeSort() => _characters.ForEach(character => Field.SetSkillCharacter(character, true));

    public void BackSort()
    {
        foreach (var character in BattleDataHolder.Instance.GetAllCharacter())
        {
            Field.SetSkillCharacter(character, false);
        }

        _characters.Clear();
    }

    protected override void OnCreated()
    {
        BlackImage.Alpha = 0;
        Messenger.Subscribe<SkillMessage>(Remember, Object);
        Messenger.Subscribe<SkillCharactersResetMessage>(_ => _characters.Clear(), Object);
    }

    private void Remember(SkillMessage message)
    {
        if (message is not { IsActiveSkill: true, Invoker: { } invoker })
        {
            return;
        }

        // An extra action can begin while the field lights up again, which would end by forgetting its combatants.
        _fade?.Complete();
        _characters.AddRange(message.Target);
        _characters.Add(invoker);
    }

    private Tween FadeTo(float alpha)
    {
        _fade?.Cancel();
        return _fade = BlackImage.FadeTo(alpha, Seconds);
    }
}
