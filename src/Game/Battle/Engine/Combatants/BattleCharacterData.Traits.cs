using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

// Lasting traits: statuses without an end that outlast death. A combatant that enters the field again sends them again.
public sealed partial class BattleCharacterData
{
    // During an entry: the traits held before it that have not been sent again yet.
    private readonly List<SkillEffectBase> _earlierTraits = [];

    /// <summary>From now on a trait that is held already is not taken a second time.</summary>
    public void BeginEntry() => _earlierTraits.AddRange(NowOwnEffectReact.Snapshot.Where(IsTrait));

    public void EndEntry() => _earlierTraits.Clear();

    // Each held trait stands for one that arrives, so two pieces of the same equipment still count twice.
    private bool TryRenewTrait(SkillEffectBase status)
    {
        if (_earlierTraits.Count == 0 || !IsTrait(status))
        {
            return false;
        }

        return _earlierTraits.Find(held => IsSame(held, status)) is { } trait && _earlierTraits.Remove(trait);
    }

    private static bool IsTrait(SkillEffectBase status) =>
        status.Definition.Record is { Persistence: true, RemainDeath: true };

    // By value, since the statuses of a resumed battle have definitions of their own.
    private static bool IsSame(SkillEffectBase one, SkillEffectBase other) =>
        one.InvokerId == other.InvokerId && one.StatusId == other.StatusId && Describe(one) == Describe(other);

    private static string Describe(SkillEffectBase status) => DataJson.Write(
        status.Definition.Links.Select(link => new[] { link.Class.Name, link.Property, link.InheritanceProperty }));
}
