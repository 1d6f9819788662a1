using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quillfen.Game.Character;
using Quillfen.Game.Data;
using Quillfen.Packing.Characters;

namespace Quillfen.Packing.Tables;

/// <summary>What heroes and sidekicks have in common: who they are and what they say.</summary>
public abstract class CharacterRecipe : Recipe
{
    public int Stock { get; set; }
    public string Name { get; set; } = "";
    public Element Element { get; set; }
    public CharacterRole Role { get; set; } = CharacterRole.Attacker;
    public string Job { get; set; } = "";
    public string Office { get; set; } = "";

    /// <summary>The body that the drawing has: "youth", "child", "giant" ..., or "companion".</summary>
    public string Build { get; set; } = "";

    /// <summary>The drawing's further colourings, each a skin.</summary>
    [JsonIgnore] public List<DyeRecipe> Dyes { get; set; } = [];

    /// <summary>Which of the common lines fit when the character has none of its own.</summary>
    public string Temper { get; set; } = "";
    public string Story { get; set; } = "";

    /// <summary>What the character says, by the kind of the moment.</summary>
    public JObject Lines { get; set; } = [];

    public string Resource => CharacterJobs.ResourceName(Id);
    public ResourceCardType Card => this is HeroRecipe ? ResourceCardType.Hero : ResourceCardType.Sidekick;
}

public sealed class DyeRecipe : NumberedRecipe
{
    public string Name { get; set; } = "";
    public JObject Colours { get; set; } = [];
}

internal sealed class HeroRecipe : CharacterRecipe
{
    /// <summary>The rank in which the hero joins; all further ranks up to 6 follow by growing.</summary>
    public int Rank { get; set; } = 3;
    public double Health { get; set; } = 1;
    public double Attack { get; set; } = 1;
    public int Speed { get; set; } = 100;
    public int View { get; set; } = 30;
    public bool AntiHero { get; set; }

    /// <summary>The story told once the hero has reached rank 5.</summary>
    public string Still { get; set; } = "";

    /// <summary>The attack, the second and the third skill.</summary>
    public JArray Skills { get; set; } = [];

    /// <summary>What works by itself.</summary>
    public JArray Habits { get; set; } = [];

    /// <summary>The skill tree: for the second and the third skill a list of entries each.</summary>
    public JArray? Tree { get; set; }
}

internal sealed class SidekickRecipe : CharacterRecipe
{
    public int Rarity { get; set; } = 1;

    /// <summary>The hero that is the same character, if any. A character can't be its own sidekick.</summary>
    public string SameAs { get; set; } = "";
    public double Health { get; set; } = 1;
    public double Attack { get; set; } = 1;
    public double Speed { get; set; } = 1;
    public double View { get; set; } = 1;
    public JObject Skill { get; set; } = [];

    /// <summary>What heroes learn from it, growing in six grades with their relation.</summary>
    public JObject Teaches { get; set; } = [];

    /// <summary>What it brings to sales.</summary>
    public JArray Sales { get; set; } = [];
}

internal sealed class OpponentRecipe : Recipe
{
    public int Stock { get; set; }
    public string Name { get; set; } = "";
    public Element Element { get; set; }
    public CharacterRole Role { get; set; } = CharacterRole.Attacker;
    public double Health { get; set; } = 1;
    public double Attack { get; set; } = 1;
    public int Speed { get; set; } = 90;
    public int View { get; set; }
    public bool Boss { get; set; }

    /// <summary>For one that is too large for the usual places.</summary>
    public Giant? Giant { get; set; }
    public JArray Skills { get; set; } = [];
    public JArray Habits { get; set; } = [];

    /// <summary>Which skill is used when: the first line that holds decides, the last is a plain number.</summary>
    public JArray Choice { get; set; } = [0];
    public string Story { get; set; } = "";
    public string Resource => CharacterJobs.ResourceName(Id);

    /// <summary>Opponents have the looks of heroes.</summary>
    public string Icon => ResourceAddressBuilder.GetIconFilename(Resource, ResourceCardType.Hero, VisualType.Stand, 0);
}
