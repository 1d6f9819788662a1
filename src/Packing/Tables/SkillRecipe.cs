using Newtonsoft.Json.Linq;
using Quillfen.Game.Battle;
using Quillfen.Game.Character;

namespace Quillfen.Packing.Tables;

/// <summary>
/// A skill as it is written down. Values may be lists: one for each grade of the skill. Only one that belongs to no character has a number.
/// </summary>
internal sealed class SkillRecipe : NumberedRecipe
{
    public string Name { get; set; } = "";

    /// <summary>The picture: an id of the skill pictures. A hero's attack shows the hero's tool instead.</summary>
    public string Icon { get; set; } = "";

    /// <summary>A second, small picture in the corner of the first.</summary>
    public string SubIcon { get; set; } = "";

    /// <summary>Whom the skill is aimed at, and whom its effects reach unless they say otherwise.</summary>
    public Target To { get; set; }

    /// <summary>The attention it costs.</summary>
    public JToken View { get; set; } = 0;

    /// <summary>When it acts by itself; a skill that the player uses is "Active".</summary>
    public SkillTiming On { get; set; }

    /// <summary>The status that must have caused the moment, for skills that answer to one.</summary>
    public string? OnStatus { get; set; }

    /// <summary>A text of its own, instead of the one told from the effects.</summary>
    public string? Text { get; set; }

    /// <summary>The roguelike hands it out, with this rarity.</summary>
    public int Roguelike { get; set; }

    /// <summary>The effects in their order.</summary>
    public JArray Do { get; set; } = [];
}

/// <summary>Whose skill it is, and which one.</summary>
internal sealed record SkillUse(int Id, int Grade = 0)
{
    // From this place on a hero's skills are big enough for a scene of their own.
    private const int Highlight = 3;

    public bool Hero { get; init; }
    public bool Equip { get; init; }

    /// <summary>The picture of an attack that has none: the hero's tool.</summary>
    public string Tool { get; init; } = "";
    public Element Element { get; init; }

    /// <summary>The scene before the deed, by its name in cutins.json.</summary>
    public string Opening { get; init; } = "";

    public static SkillUse OfHero(HeroRecipe hero, int place, int grade) =>
        new(Names.SkillId(hero.Stock, place, grade), grade)
        {
            Hero = true,
            Tool = hero.Resource,
            Element = hero.Element,
            Opening = place >= Highlight ? "highlight" : "",
        };
}
