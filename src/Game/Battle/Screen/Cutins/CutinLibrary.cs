/*
 * Makes each combatant's timelines from templates and caches the tasks rather than the finished
 * players, so a request that comes during loading joins the load under way. Prepare starts the
 * loads through Get and GetDamaged, which later hand out the same copies. Create builds a copy
 * below the area, hides it and lets the given fill step complete it. A failed load or fill gives
 * null, and that null stays cached, so it is not tried again.
 */
using System.Globalization;

namespace Quillfen.Game.Battle;

/// <summary>The prepared cut-ins of a battle. Every combatant has its own copies, filled with its figures and kept hidden.</summary>
internal sealed class CutinLibrary(Component owner, SceneObject area)
{
    private const string WaitAddress = "skill_wait";
    private const string DamagedAddress = "cutin_damaged";

    private readonly Dictionary<string, Task<TimelinePlayer?>> _skillCutins = [];
    private readonly Dictionary<int, Task<TimelinePlayer?>> _damagedCutins = [];

    /// <summary>
    /// Battle id 3 turns "slash" into "slash3"; no invoker counts as 0.
    /// NormalAttackPlayableProcessor builds its address here too, so both sides change together.
    /// </summary>
    public static string KeyOf(string address, BattleCharacter? invoker) =>
        address + (invoker?.BattleId ?? 0).ToString(CultureInfo.InvariantCulture);

    public Task Prepare(BattleCharacter character)
    {
        var cutins = character.Skill.Skills.SelectMany(skill => skill.CutinEntities).Select(cutin => cutin.Address);
        // Only combatants that are not enemies get the wait cut-in. An address shared by two
        // skills gives one copy, because the second Get finds the first task.
        var loads = (character.IsEnemy ? cutins : cutins.Append(WaitAddress)).Select(address => Get(address, character));
        return Task.WhenAll(character.HaveDamagedSkin() ? loads.Append(GetDamaged(character)) : loads);
    }

    /// <summary>Null if it cannot be made. A skill that the combatant was not known to have is prepared at its first use.</summary>
    public Task<TimelinePlayer?> Get(string address, BattleCharacter invoker)
    {
        var key = KeyOf(address, invoker);
        return _skillCutins.TryGetValue(key, out var known)
            ? known
            : _skillCutins[key] = Create(address, director => Fill(director, invoker));
    }

    public Task<TimelinePlayer?> GetDamaged(BattleCharacter character) => _damagedCutins.TryGetValue(character.BattleId, out var known)
        ? known
        : _damagedCutins[character.BattleId] = Create(DamagedAddress, new CutinDamagedPlayableProcessor("", character).Process);

    /// <summary>
    /// Hidden parts are included because Create has already switched the timeline off.
    /// </summary>
    private static Task Fill(TimelinePlayer director, BattleCharacter invoker) =>
        Task.WhenAll(director.Object.FindAll<ICutinContent>(includeHidden: true).Select(content => content.Initialization(invoker)));

    private async Task<TimelinePlayer?> Create(string address, Func<TimelinePlayer, Task> fill)
    {
        if (await owner.LoadOrSkip<Template>(address) is not { } template)
        {
            return null;
        }

        try
        {
            var director = template.Create<TimelinePlayer>(area);
            director.Object.ActiveSelf = false;
            await fill(director);
            return director;
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The cut-in '{0}' cannot be prepared", address);
            return null;
        }
    }
}

/// <summary>A part of a cut-in that shows whose it is.</summary>
public interface ICutinContent
{
    /// <summary>
    /// Called while the copy is being made, alongside its other contents, so it cannot count on
    /// their being finished. An exception other than a cancellation costs the whole cut-in.
    /// </summary>
    Task Initialization(BattleCharacter invoker);
}
