namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>How effects change the View gauge.</summary>
internal static class ViewGauge
{
    /// <summary>Raises or lowers the gauge. Gains are modified by the sender's effects.</summary>
    public static void Change(BattleCharacter? invoker, int change)
    {
        if (change >= 1)
        {
            Gain(invoker, GetModified(invoker, change));
        }
        else
        {
            BattleDataHolder.Instance.Send(new ViewMessage(invoker, change, IsViewUpSkill: false, Use: false));
        }
    }

    /// <summary>Counts as a gain whatever the amount.</summary>
    public static void Gain(BattleCharacter? invoker, int amount) =>
        BattleDataHolder.Instance.Send(new ViewMessage(invoker, amount, IsViewUpSkill: true, Use: false));

    public static int GetModified(BattleCharacter? invoker, int change) =>
        invoker?.Data.GetModifiedChangeView(change) ?? change;
}
