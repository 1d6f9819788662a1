namespace Quillfen.Game.Battle;

/// <summary>Darkens the field during a skill, and lifts its invoker and targets above the dark.</summary>
public sealed class SkillBlackFadeView : Component
{
    private const float Darkness = 0.4f;
    private const float Seconds = 0.2f;

    /// <summary>Seconds that a timeline's dark outlasts it, so that a following one can keep it without a flicker.</summary>
    private const float Gap = 0.05f;

    private readonly List<BattleCharacter> _characters = [];
    private Tween? _fade;

    /// <summary>Whether the combatants are lowered when it is light again.</summary>
    private bool _isEnding;

    [Fill] public Panel BlackImage { get; set; } = null!;

    public BattleField Field => field ??= Object.FindAbove<BattleField>()!;

    public void StartFade()
    {
        ChangeSort();
        BlackImage.Object.ActiveSelf = true;
        FadeTo(Darkness);
    }

    public void EndFade()
    {
        _isEnding = true;
        FadeTo(0).Then(() =>
        {
            BlackImage.Object.ActiveSelf = false;
            if (_isEnding)
            {
                BackSort();
            }
        });
    }

    /// <summary>Lights the field after a timeline that has left it dark, unless the next one begins by darkening it.</summary>
    public void EndTimeline()
    {
        if (BlackImage.Object.ActiveSelf && !_isEnding)
        {
            EndFade();
            _fade?.After(Gap);
        }
    }

    public void ChangeSort()
    {
        _isEnding = false;
        _characters.ForEach(character => Field.SetSkillCharacter(character, true));
    }

    public void BackSort()
    {
        _isEnding = false;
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
        if (_isEnding)
        {
            BackSort();
        }

        _characters.AddRange(message.Target);
        _characters.Add(invoker);
    }

    private Tween FadeTo(float alpha)
    {
        _fade?.Cancel();
        return _fade = BlackImage.FadeTo(alpha, Seconds);
    }
}
