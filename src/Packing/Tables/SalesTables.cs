using Newtonsoft.Json.Linq;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of the regions around the town and of the jobs that wait there.</summary>
public sealed class SalesTables(TableSet tables, Words words, Balance balance, References references, TableSources sources)
{
    private const int SecondsPerHour = 3600;

    private sealed class RegionRecipe : Recipe
    {
        public int Number { get; set; }
        public string Name { get; set; } = "";
        public string Sub { get; set; } = "";

        /// <summary>Said about the region beside its name.</summary>
        public string Info { get; set; } = "";
        public JArray Jobs { get; set; } = [];
    }

    private sealed class JobRecipe : Recipe
    {
        public string Name { get; set; } = "";

        /// <summary>An id of the pictures of things.</summary>
        public string Icon { get; set; } = "";
        public double Hours { get; set; }

        /// <summary>How many heroes it takes.</summary>
        public int Heroes { get; set; } = 3;
        public JObject Gives { get; set; } = [];

        /// <summary>Who does it better: heroes of an element, or of a rank from this on.</summary>
        public string Element { get; set; } = "";
        public int Rank { get; set; }

        /// <summary>What the heroes tell afterwards, {0} and {1} being two of them.</summary>
        public string[] Reports { get; set; } = [];

        /// <summary>What is told when just these heroes went: {"hisaka-honori yomawari-ro": "..."}.</summary>
        public JObject Together { get; set; } = [];
    }

    public void AddAll()
    {
        foreach (var region in sources.Recipes<RegionRecipe>("tables/sales.json"))
        {
            Add(region);
        }
    }

    private void Add(RegionRecipe region)
    {
        tables.Add("RegionMaster", region.Number, new JObject
        {
            ["regionId"] = region.Number,
            ["regionName"] = region.Name,
            ["subname"] = region.Sub,
            ["peepingName"] = region.Name,
            ["resourceName"] = Names.Thing(region.Id),
            ["resourceInfo"] = region.Info,
            ["startAt"] = "",
            ["endAt"] = "",
        }, region.At);
        tables.Needs("region_" + Names.Thing(region.Id), region.At);
        foreach (var (json, index) in region.Jobs.Select((json, index) => (json, index)))
        {
            if (sources.Recipe<JobRecipe>("", json) is { } job)
            {
                Add(region, job, region.Number * 10 + index + 1);
            }
        }
    }

    private void Add(RegionRecipe region, JobRecipe job, int id)
    {
        var rewards = references.Rewards(job.Gives);
        foreach (var reward in rewards)
        {
            reward["salesId"] = id;
        }

        tables.Add("SalesMaster", id, new JObject
        {
            ["salesId"] = id,
            ["regionId"] = region.Number,
            ["salesName"] = job.Name,
            ["iconFilename"] = tables.Needs("item_" + Names.Thing(job.Icon), job.At),
            ["rewards"] = rewards,
            ["sortWeight"] = id,
            ["conditions"] = new JArray(),
            ["startAt"] = "",
            ["endAt"] = "",
            ["requiredTime"] = (int)(job.Hours * SecondsPerHour),
            ["reports"] = new JArray(Reports(job, id)),
            ["memberLimitNumber"] = job.Heroes,
            ["bonuses"] = new JArray(Bonuses(job)),
        }, job.At);
    }

    private IEnumerable<JObject> Bonuses(JobRecipe job)
    {
        yield return Bonus("MemberCountBonus", "perHero", from: 2);
        if (job.Element != "")
        {
            var bonus = Bonus("ElementCountBonus", "perElement", from: 1);
            bonus["element"] = words.Element(job.Element, job.At);
            yield return bonus;
        }

        if (job.Rank > 0)
        {
            // The rank stands on the left of the comparison.
            var bonus = Bonus("RankCountBonus", "perRank", from: 1);
            (bonus["rank"], bonus["operation"]) = (job.Rank, "<=");
            yield return bonus;
        }

        JObject Bonus(string name, string rate, int from) => new()
        {
            ["class"] = name,
            ["isDisplay"] = name != "MemberCountBonus",
            ["values"] = new JArray(Enumerable.Range(from, Math.Max(job.Heroes - from + 1, 0)).Select(count =>
                new JObject
                {
                    ["count"] = count,
                    ["upwardRate"] = (int)((count - from + 1) * balance.Number("jobs", rate))
                })),
        };
    }

    private IEnumerable<JObject> Reports(JobRecipe job, int id)
    {
        var number = 0;
        foreach (var report in job.Reports)
        {
            yield return new JObject { ["textKey"] = Text(report) };
        }

        foreach (var told in job.Together.Properties())
        {
            yield return new JObject
            {
                ["textKey"] = Text((string)told.Value!),
                ["condition"] = new JObject
                {
                    ["class"] = "SelectStock",
                    ["stockIds"] = new JArray(told.Name.Split(' ')
                        .Select(who => references.Number("stock", who, job.At))),
                },
            };
        }

        string Text(string text)
        {
            var key = $"SALES_REPORT_{id}_{++number}";
            tables.Text(key, text, job.At);
            return key;
        }
    }
}
