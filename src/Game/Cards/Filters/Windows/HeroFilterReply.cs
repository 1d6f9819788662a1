using Quillfen.Game.Cards;

namespace Quillfen.Game.TeamEdit;

/// <summary>Reads the message with which a filter window for heroes closes.</summary>
public static class HeroFilterReply
{
    public static bool IsOne(WindowMessage message) => message.Has("element") && message.Has("rarity");

    /// <summary>All but the filters of bonus items, which each list applies in its own way.</summary>
    public static List<ISelectorFilter> ReadFilters(WindowMessage reply)
    {
        List<ISelectorFilter> filters =
            [new HeroCardRankFilter(reply.Read<List<int>>("rarity")), new HeroCardElementFilter(reply.Read<List<int>>("element"))];
        if (reply.Has("skill"))
        {
            filters.Add(new HeroSkillFilter(reply.Read<List<int>>("skill")));
        }

        if (reply.Has("baseRarity"))
        {
            filters.Add(new HeroBaseRarityFilter(reply.Read<List<int>>("baseRarity")));
        }

        return filters;
    }
}
