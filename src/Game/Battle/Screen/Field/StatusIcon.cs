/*
 * StatusIconArea asks IsShown first and then calls Draw in every frame, so the icon remembers what
 * it last showed and touches image and text only on a change.
 */
using System.Globalization;
using Quillfen.Game.Battle.SkillEffect;

namespace Quillfen.Game.Battle;

/// <summary>The mark of one status, with its remaining turns unless it is persistent.</summary>
public sealed class StatusIcon : Component
{
    private string _address = "";
    /// <summary>
    /// Neither null, which stands for persistent, nor a count that IsShown lets through, so the
    /// first Draw sets the text.
    /// </summary>
    private int? _turns = -1;

    [Fill] public Image Icon { get; set; } = null!;
    [Fill] public Text Turn { get; set; } = null!;

    /// <summary>
    /// A persistent status still shows at 0 turns; another one needs at least 1.
    /// </summary>
    public static bool IsShown(SkillEffectBase effect) =>
        (effect.GetPersistence() ? effect.GetIsDisplayPersistenceStatus() && effect.NowTurnValue >= 0 : effect.NowTurnValue >= 1)
        && effect.GetIconFileName().Length > 0;

    public void Draw(SkillEffectBase effect)
    {
        if (effect.GetIconFileName() is var address && address != _address)
        {
            ResourceLoader.AsyncSpriteLoad(Icon, _address = address, this);
        }

        int? turns = effect.GetPersistence() ? null : effect.NowTurnValue;
        if (turns != _turns)
        {
            _turns = turns;
            Turn.Object.ActiveSelf = turns is not null;
            Turn.Value = turns?.ToString(CultureInfo.InvariantCulture) ?? "";
        }
    }
}
