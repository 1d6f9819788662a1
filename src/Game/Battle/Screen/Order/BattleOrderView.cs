namespace Quillfen.Game.Battle;

/// <summary>
/// The order bar: the rest of this turn at the bottom, the next turn above it, and out of sight a third strip that is
/// filled just before the strips move down.
/// </summary>
public sealed class BattleOrderView : Component
{
    // Heights of the strips in world units; this turn's rests at 0.
    private const float NextHeight = 4.05f;
    private const float NextNextHeight = 8.1f;

    private IconAreaInfo _nextNext = null!;

    // This turn's order as last announced, less the actions that have gone since.
    private List<BattleCharacter> _order = [];

    [Fill] public Place IconArea { get; set; } = null!;
    [Fill] public Place NextIconArea { get; set; } = null!;
    [Fill] public Place NextNextIconArea { get; set; } = null!;

    /// <summary>Names the next turn's strip, once there is one.</summary>
    [Fill] public SceneObject NextLabel { get; set; } = null!;

    public IconAreaInfo Now { get; private set; } = null!;

    public IconAreaInfo Next { get; private set; } = null!;

    /// <summary>Makes everybody's icons, too: in the first turn they would hold up the picture.</summary>
    public async Task Load(IReadOnlyList<BattleCharacter> characters)
    {
        var icon = await ResourceLoader.Load<Template>("BattleOrderIconSprite", this);
        Now = new IconAreaInfo(IconArea, icon, characters, 0);
        Next = new IconAreaInfo(NextIconArea, icon, characters, NextHeight);
        _nextNext = new IconAreaInfo(NextNextIconArea, icon, characters, NextNextHeight);
    }

    public void SortNowIcon(IReadOnlyList<BattleCharacter> order)
    {
        _order = [.. order];
        Now.Arrange(order, (icon, slot) =>
        {
            if (slot == 0)
            {
                icon.MoveIconToNowAttackPosition(IconAreaInfo.ActingPosition);
            }
            else
            {
                icon.MoveIcon(IconAreaInfo.GetPosition(slot));
            }
        });
        ReDrawSkillNeedView();
    }

    public void SortNextIcon(IReadOnlyList<BattleCharacter> order)
    {
        Next.Arrange(order, (icon, slot) => icon.MoveIcon(IconAreaInfo.GetPosition(slot)));
        ReDrawSkillNeedView();
    }

    /// <summary>Fills the strip that is about to become the next turn's.</summary>
    public void AddNextTurnNextCharacter(IReadOnlyList<BattleCharacter> order) => _nextNext.Arrange(order, PutOnSlot);

    /// <summary>A turn begins: the strips move down by one, and then the first combatant steps out.</summary>
    public void SetTurnFirstCharacter(IReadOnlyList<BattleCharacter> order)
    {
        _order = [.. order];
        Next.Arrange([.. order.Distinct()], PutOnSlot);
        (Now, Next, _nextNext) = (Next, _nextNext, Now);
        _nextNext.Reset(NextNextHeight);
        Now.SlideTo(0).Then(() => SortNowIcon(_order));
        Next.SlideTo(NextHeight).Then(() => NextLabel.ActiveSelf = true);
        ReDrawSkillNeedView();
    }

    /// <summary>Inserts an action into this turn.</summary>
    public void AddCharacter(int index, BattleCharacter character) => SortNowIcon([.. _order[..index], character, .. _order[index..]]);

    /// <summary>Takes out the combatant's first action of this turn.</summary>
    public void RemoveIcon(BattleCharacter character)
    {
        _order.Remove(character);
        Now.RemoveFirst(character);
    }

    public void RemoveIconFromAllInfo(BattleCharacter character)
    {
        Now.RemoveAll(character);
        Next.RemoveAll(character);
        _nextNext.RemoveAll(character);
    }

    private static void PutOnSlot(BattleOrderIcon icon, int slot) => icon.SetInitialPosition(IconAreaInfo.GetPosition(slot));

    private void ReDrawSkillNeedView()
    {
        foreach (var icon in Next.Icons)
        {
            icon.EmitNextTurnSkillEffect();
        }

        foreach (var icon in Now.Icons)
        {
            icon.EmitThisTurnSkillEffect(isFirst: icon == Now.Icons[0]);
        }
    }
}
