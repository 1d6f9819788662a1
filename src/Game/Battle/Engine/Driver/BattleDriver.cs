namespace Quillfen.Game.Battle;

/// <summary>A command for whoever acts next.</summary>
/// <param name="SkillIndex">The index in the hero's skill list, or <see cref="Wait"/>.</param>
/// <param name="TargetId">The battle id of the target.</param>
public readonly record struct BattleCommand(int SkillIndex, int TargetId)
{
    public const int Wait = -1;
}

/// <summary>
/// Plays a battle headless, as fast as possible. It stands in for the screen: animations complete at once, and
/// deaths are announced before the next turn. The same event, seed and commands always give the same battle.
/// Once there are no commands left, <see cref="Choose"/> gives them, or the heroes act automatically.
/// </summary>
public sealed class BattleDriver(BattleQuestEvent questEvent, int seed, IEnumerable<BattleCommand>? commands = null)
    : IBattleClock, IBattleStage
{
    private readonly Queue<BattleCommand> _waiting = new(commands ?? []);
    private readonly BattleDataHolder _battle = new();

    /// <summary>
    /// Called when a turn begins, with its number. An <see cref="OperationCanceledException"/> leaves the battle as if
    /// the game had been closed.
    /// </summary>
    public Action<int>? OnTurnStart { get; init; }

    /// <summary>
    /// Whether the battle is resumed from its file and saved after every turn, as on the screen.
    /// </summary>
    public bool IsSaving { get; init; }

    /// <summary>Stands in for the player. A hero for whom it has no command acts automatically.</summary>
    public Func<BattleCharacter, BattleCommand?>? Choose { get; init; }

    /// <summary>The battle is lost unless it is won by the end of this turn. Some would never end without it.</summary>
    public int? LastTurn { get; init; }

    /// <summary>One generator for the whole battle, as on the screen, in place of one made from the seed for each turn.</summary>
    public Random? Chance { get; init; }

    /// <summary>Plays the battle to its end.</summary>
    /// <exception cref="InvalidOperationException">The battle has failed.</exception>
    public BattleDataHolder Run()
    {
        BattleDataHolder.Instance = _battle;
        _battle.Clock = this;
        _battle.Stage = this;
        _battle.IsSaving = IsSaving;
        Seed(0);
        using var turnEnds = Messenger.Subscribe<StateEndMessage>(SeedAfterSaving);
        var setup = new BattleSetup(_battle, questEvent);
        Finish(setup.Prepare(IsSaving ? BattleSetup.CreateEntity(questEvent) : BattleEntity.Create(questEvent)));
        if (LastTurn is { } lastTurn)
        {
            _battle.BattleJudges.Add(new TurnLoseBattleJudge(lastTurn));
        }

        Finish(setup.Start());
        ShowFallen();
        _battle.Dispose();
        if (_battle.Failure is { } failure)
        {
            throw new InvalidOperationException(ToString(), failure);
        }

        return _battle;
    }

    /// <summary>The inputs that reproduce the battle, given its event.</summary>
    public override string ToString() => FormattableString.Invariant(
        $"event {questEvent.EventId}, seed {seed}, turn {_battle.NowTurn.Value}, commands left {_waiting.Count}");

    Task IBattleClock.Delay(int milliseconds) => Task.CompletedTask;

    Task IBattleClock.Frames(int count) => Task.CompletedTask;

    /// <summary>The rules wait only for the player.</summary>
    Task IBattleClock.Until(Func<bool> condition)
    {
        if (condition())
        {
            return Task.CompletedTask;
        }

        var actor = _battle.NowAttackCharacter!;
        if ((_waiting.Count > 0 ? _waiting.Dequeue() : Choose?.Invoke(actor)) is { } command)
        {
            Obey(actor, command);
        }
        else
        {
            actor.ExecAutoSkill();
        }

        return condition() ? Task.CompletedTask : throw new InvalidOperationException("The battle does not go on.");
    }

    Task IBattleStage.PlayTurnView()
    {
        ShowFallen();
        var turn = _battle.NowTurn.CurrentValue;
        OnTurnStart?.Invoke(turn);
        Seed(turn);
        return Task.CompletedTask;
    }

    Task IBattleStage.Place(BattleCharacter character, bool isRestored) => Task.CompletedTask;

    Task IBattleStage.PlayStartCutin() => Task.CompletedTask;
    Task IBattleStage.Prepare(BattleDataHolder b) => Task.CompletedTask;
    Task IBattleStage.WaitForFalls() => Task.CompletedTask;

    Task IBattleStage.PlayEndView() => Task.CompletedTask;

    Task IBattleStage.LoadDirection(BattleDirectionCondition direction) => Task.CompletedTask;

    void IBattleStage.EmitDirection(BattleDirectionCondition direction)
    {
    }

    Task IBattleStage.PlayDirection(BattleDirectionCondition direction) => Task.CompletedTask;

    private static void Finish(Task task) => task.GetAwaiter().GetResult();

    private void Obey(BattleCharacter actor, BattleCommand command)
    {
        var skill = command.SkillIndex == BattleCommand.Wait
            ? BattleCharacterSkill.CreateWaitSkill(actor)
            : actor.Skill.Skills[command.SkillIndex];
        actor.ExecCommandSkill(_battle.GetCharacterFromBattleId(command.TargetId)!, skill);
    }

    // Each turn is seeded separately, so that a resumed battle continues the same way.
    private void Seed(int turn) => BattleChance.Source = Chance ?? new Random(unchecked(seed * 397 ^ turn));

    // Scripted skills can roll between the saving and the start of the next turn.
    private void SeedAfterSaving(StateEndMessage message)
    {
        if (message.NextState is TurnEndOrderState)
        {
            Seed(-_battle.NowTurn.CurrentValue);
        }
    }

    private void ShowFallen()
    {
        foreach (var character in _battle.GetAllCharacter())
        {
            if (!character.IsAlive && !character.IsFallSeen)
            {
                Finish(character.Death());
            }
        }
    }
}
