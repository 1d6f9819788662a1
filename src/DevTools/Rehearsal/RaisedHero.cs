using Quillfen.Game.Battle;

namespace Quillfen.DevTools;

/// <summary>A hero of the first troupe with its sidekick, as far as the player has raised them.</summary>
internal sealed class RaisedHero(int stockId, int sidekickStockId)
{
    private const int LevelsARank = 10;

    private CardMaster _card = CardMaster.GetAllValues().Where(card => card.StockId == stockId).MinBy(card => card.Rarity)!;
    private double _exp;

    public int Level => Math.Min(HeroCardExpMaster.CalculateLevelCondition((int)_exp).ReachLevel, Cap);

    /// <summary>What the next rank costs, once the hero can't grow without it.</summary>
    public IReadOnlyList<CardRankUpItem> Needs => Level == Cap ? _card.RankUpItems : [];

    private int Cap => _card.Rarity * LevelsARank;

    public void Learn(double exp) => _exp = Math.Min(_exp + exp, HeroCardExpMaster.Find(Cap)!.TotalExp);

    public void RankUp() => _card = CardMaster.Find(_card.CardId + 1)!;

    /// <summary>Without equipment. The relation to the sidekick grows about as fast as the hero.</summary>
    public UserBattleHero ForBattle()
    {
        var sidekick = SampleCast.GetSidekicks(Level).Single(card => card.StockId == sidekickStockId);
        return SampleCast.CreateHero(_card, Level, SampleCast.CreateSidekick(sidekick, Level));
    }
}
