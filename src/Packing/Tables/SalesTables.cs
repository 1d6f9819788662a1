using Newtonsoft.Json.Linq;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of the regions around the town and of their sales.</summary>
internal sealed class SalesTables(TableSet tables, Balance balance, References references,
    TableSources sources, Problems problems)
{
    private const int SecondsPerHour = 3600;

    private sealed class RegionRecipe : NumberedRecipe
    {
        public string Name { get; set; } = "";
        public string Sub { get; set; } = "";

        /// <summary>Said about the region beside its name.</summary>
        public string Info { get; set; } = "";

        /// <summary>The region whose picture it shares, if it has none of its own.</summary>
        public string? Picture { get; set; }

        /// <summary>In Japan's time; empty for a region that stays.</summary>
        public string EndAt { get; set; } = "";
        public JArray Sales { get; set; } = [];
    }

    private sealed class SalesRecipe : NumberedRecipe
    {
        public string Name { get; set; } = "";

        /// <summary>An id of the pictures of things.</summary>
        public string Icon { get; set; } = "";
        public double Hours { get; set; }

        /// <summary>In Japan's time; empty for a job that stays.</summary>
        public string EndAt { get; set; } = "";

        /// <summary>Its place in the list of jobs, where that is not the order in which they are written.</summary>
        public int? SortWeight { get; set; }

        /// <summary>How many heroes it takes.</summary>
        public int Heroes { get; set; } = 3;
        public JObject Gives { get; set; } = [];

        /// <summary>Heroes who do it better: those of an element, or of a rank from this on.</summary>
        public Element? Element { get; set; }
        public int Rank { get; set; }

        /// <summary>Heroes who do it better, under the name of their bonus: {"...": "hisaka-honori yomawari-ro"}.</summary>
        public JObject Favours { get; set; } = [];

        /// <summary>What the heroes tell afterwards, {0} and {1} being two of them.</summary>
        public string[] Reports { get; set; } = [];

        /// <summary>What is told when just these heroes went: {"hisaka-honori yomawari-ro": "..."}.</summary>
        public JObject Together { get; set; } = [];
    }

    public void AddAll()
    {
        foreach (var region in sources.Numbered(sources.Recipes<RegionRecipe>("tables/sales.json")))
        {
            Add(region);
        }
    }

    private void Add(RegionRecipe region)
    {
        var picture = Names.Thing(region.Picture ?? region.Id);
        tables.Add("RegionMaster", region.Number, new JObject
        {
            ["regionId"] = region.Number,
            ["regionName"] = region.Name,
            ["subname"] = region.Sub,
            ["peepingName"] = region.Name,
            ["resourceName"] = picture,
            ["resourceInfo"] = region.Info,
            ["startAt"] = "",
            ["endAt"] = region.EndAt,
        }, region.At);
        tables.Needs("region_" + picture, region.At);
        foreach (var (index, sales) in sources.Numbered<SalesRecipe>(region.Sales).Index())
        {
            sales.SortWeight ??= region.Number * 10 + index + 1;
            problems.Read(sales.Json, () => Add(region, sales, region.Number * 10 + sales.Number));
        }
    }

    private void Add(RegionRecipe region, SalesRecipe sales, int id)
    {
        var rewards = references.Rewards(sales.Gives);
        foreach (var reward in rewards)
        {
            reward["salesId"] = id;
        }

        tables.Add("SalesMaster", id, new JObject
        {
            ["salesId"] = id,
            ["regionId"] = region.Number,
            ["salesName"] = sales.Name,
            ["iconFilename"] = tables.Needs("item_" + Names.Thing(sales.Icon), sales.At),
            ["rewards"] = rewards,
            ["sortWeight"] = sales.SortWeight,
            ["conditions"] = new JArray(),
            ["startAt"] = "",
            ["endAt"] = sales.EndAt,
            ["requiredTime"] = (int)(sales.Hours * SecondsPerHour),
            ["reports"] = new JArray(Reports(sales, id)),
            ["memberLimitNumber"] = sales.Heroes,
            ["bonuses"] = new JArray(Bonuses(sales, id)),
        }, sales.At);
    }

    private IEnumerable<JObject> Bonuses(SalesRecipe sales, int id)
    {
        yield return Bonus("MemberCountBonus", "perHero", from: 2);
        if (sales.Element is { } element)
        {
            var bonus = Bonus("ElementCountBonus", "perElement", from: 1);
            bonus["element"] = (int)element;
            yield return bonus;
        }

        if (sales.Rank > 0)
        {
            // The rank stands on the left of the comparison.
            var bonus = Bonus("RankCountBonus", "perRank", from: 1);
            (bonus["rank"], bonus["operation"]) = (sales.Rank, "<=");
            yield return bonus;
        }

        foreach (var (index, favoured) in sales.Favours.Properties().Index())
        {
            var key = $"SALES_BONUS_{id}_{index + 1}";
            tables.Text(key, favoured.Name, sales.At);
            var bonus = Bonus("StockCountBonus", "perFavourite", from: 1);
            (bonus["stocks"], bonus["description"]) = (Stocks($"{favoured.Value}", favoured), key);
            yield return bonus;
        }

        JObject Bonus(string name, string rate, int from) => new()
        {
            ["class"] = name,
            ["isDisplay"] = name != "MemberCountBonus",
            ["values"] = new JArray(Enumerable.Range(from, Math.Max(sales.Heroes - from + 1, 0)).Select(count =>
                new JObject
                {
                    ["count"] = count,
                    ["upwardRate"] = (int)((count - from + 1) * balance.Number("sales", rate))
                })),
        };
    }

    private IEnumerable<JObject> Reports(SalesRecipe sales, int id)
    {
        var number = 0;
        foreach (var report in sales.Reports)
        {
            yield return new JObject { ["textKey"] = Text(report) };
        }

        foreach (var told in sales.Together.Properties())
        {
            yield return new JObject
            {
                ["textKey"] = Text((string)told.Value!),
                ["condition"] = new JObject
                {
                    ["class"] = "SelectStock",
                    ["stockIds"] = Stocks(told.Name, told),
                },
            };
        }

        string Text(string text)
        {
            var key = $"SALES_REPORT_{id}_{++number}";
            tables.Text(key, text, sales.At);
            return key;
        }
    }

    private JArray Stocks(string heroes, JToken at) =>
        new(heroes.Split(' ').Select(who => references.Number("stock", who, at)));
}
