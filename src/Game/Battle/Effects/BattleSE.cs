namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>The sounds of effects that act outside a hit.</summary>
internal static class BattleSE
{
    public const string Heal = "se_heal";
    public const string Damage = "se_shoot";
}
