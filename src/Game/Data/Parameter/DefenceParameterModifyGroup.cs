namespace Quillfen.Game.Data.Parameter;

/// <summary>The group of damage received: 80 % lets 80 % of it through.</summary>
public class DefenceParameterModifyGroup : ParameterModifyGroup
{
    public float GetDefenceRate()
    {
        var terms = GetTerms(NoKey);
        return terms.TemporaryMultiple * terms.PersistenceMultiple;
    }
}
