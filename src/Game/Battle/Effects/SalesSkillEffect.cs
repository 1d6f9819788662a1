namespace Quillfen.Game.Character;

/// <summary>What a hero's skill changes in a sales job.</summary>
public class SalesSkillEffect
{
    public virtual bool IsSalesBonusCheat() => false;

    public virtual int GetIncreaseSalesBonusCount() => 0;
}
