/*
 * Sets its style once, on creation, whatever the amount healed.
 */
namespace Quillfen.Game.Battle;

public sealed class HealPopup : BattlePopupBase
{
    protected override void OnCreated() => SetStyle("heal");
}
