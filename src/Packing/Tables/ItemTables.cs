/*
 * Turns item recipes into rows of ItemMaster, whether they are read from tables/items.json or made
 * here for a hero, a sidekick or a skill. The constructor reads the written ones and makes their
 * ids known at once, so that other tables can refer to them before their rows exist. AddWritten
 * must come later, as it resolves their effects. Each kind ends in the private Add, which builds
 * the row.
 */
using Newtonsoft.Json.Linq;
using Quillfen.Game.Data;

namespace Quillfen.Packing.Tables;

/// <summary>Makes the rows of items: the written ones, and those that every character brings along.</summary>
internal sealed class ItemTables
{
    private readonly TableSet _tables;
    private readonly References _references;
    private readonly List<ItemRecipe> _written;

    public ItemTables(TableSources sources, TableSet tables, References references)
    {
        (_tables, _references) = (tables, references);
        _written = sources.Numbered(sources.Recipes<ItemRecipe>("tables/items.json"));
        foreach (var item in _written)
        {
            references.Know("item", item.Id, item.Number);
        }
    }

    /// <summary>Adds the written items. Their effects may name characters, which must be known by now.</summary>
    public void AddWritten() => _written.ForEach(Add);

    /// <summary>
    /// Stock 12 gives item 1012. Hearts are numbered by the same sum, so a hero and a sidekick with
    /// the same stock number would claim the same item.
    /// </summary>
    public void AddHeroPiece(HeroRecipe hero) => Add(new ItemRecipe
    {
        Id = "piece-" + hero.Id,
        Json = hero.Json,
        Number = 1000 + hero.Stock,
        Name = $"{hero.Name}の写真片",
        Picture = "piece-hero",
        Type = ItemType.HeroPiece,
        Rarity = hero.Rank,
        Text = $"{hero.Name}のファンがふえる、写真のかけら。",
        Effects = [new JObject { ["class"] = "HeroPieceItemEffect", ["addFan"] = 20, ["stockId"] = hero.Stock,
            ["rarity"] = hero.Rank }],
    });

    public void AddSidekickHeart(SidekickRecipe sidekick) => Add(new ItemRecipe
    {
        Id = "heart-" + sidekick.Id,
        Json = sidekick.Json,
        Number = 1000 + sidekick.Stock,
        Name = $"{sidekick.Name}の足あと",
        Picture = "piece-sidekick",
        Type = ItemType.SidekickHeart,
        Rarity = sidekick.Rarity,
        Text = $"相棒の{sidekick.Name}のランクがひとつ上がる。",
        Effects = [new JObject { ["class"] = "SidekickHeartItemEffect", ["stockId"] = sidekick.Stock,
            ["rarity"] = sidekick.Rarity }],
    });

    /// <summary>The note from which a hero learns a skill.</summary>
    public void AddNote(SkillRecipe skill) => Add(new ItemRecipe
    {
        Id = "note-" + skill.Id,
        Json = skill.Json,
        Number = skill.Number,
        Name = $"心得「{skill.Name}」",
        Picture = "letter",
        Type = ItemType.SkillLearnItem,
        Rarity = 3,
        Text = $"ヒーローひとりが「{skill.Name}」を覚える。",
        Effects = [new JObject { ["class"] = "SkillLearnItemEffect", ["skillId"] = Names.LearnedSkillId(skill.Number) }],
    });

    private void Add(ItemRecipe item)
    {
        // For written items this repeats what the constructor said, with the same number; pieces,
        // hearts and notes become known only here.
        _references.Know("item", item.Id, item.Number);
        var picture = item.Picture;
        // A picture with "@" goes into the row as it stands and needs no address. Any other goes
        // through Names.Thing, and the result is needed with "item_" before it.
        if (!picture.StartsWith('@'))
        {
            picture = Names.Thing(picture);
            _tables.Needs("item_" + picture, item.At);
        }

        _tables.Add("ItemMaster", item.Number, new JObject
        {
            ["itemId"] = item.Number,
            ["itemName"] = item.Name,
            ["resourceName"] = picture,
            ["itemType"] = (int)item.Type,
            ["rarity"] = item.Rarity,
            ["description"] = item.Text,
            ["effect"] = _references.Resolve(item.Effects),
            ["limitValue"] = item.Limit,
        }, item.At);
    }
}

internal sealed class ItemRecipe : NumberedRecipe
{
    public string Name { get; set; } = "";

    /// <summary>An id of the pictures of things, or "@playerIcon".</summary>
    public string Picture { get; set; } = "";
    public ItemType Type { get; set; } = ItemType.Normal;
    public int Rarity { get; set; } = 1;
    public string Text { get; set; } = "";
    public int Limit { get; set; }
    /// <summary>
    /// References may stand in here, as Add resolves the list before it enters the row.
    /// </summary>
    public JArray Effects { get; set; } = [];
}
