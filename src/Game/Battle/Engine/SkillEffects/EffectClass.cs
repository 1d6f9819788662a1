namespace Quillfen.Game.Battle.SkillEffect;

/// <summary>
/// An entry of the table of effect classes: the class and the records that its parameters are read into. A class that
/// derives from another effect class can add a record of its own; both are read from the same JSON object.
/// </summary>
public sealed class EffectClass
{
    private readonly Func<SkillEffectBase> _create;
    private readonly Type _property;
    private readonly Type? _inheritanceProperty;

    private EffectClass(string name, Func<SkillEffectBase> create, Type property, Type? inheritanceProperty)
    {
        Name = name;
        _create = create;
        _property = property;
        _inheritanceProperty = inheritanceProperty;
    }

    public string Name { get; }

    public static EffectClass Of<TEffect>()
        where TEffect : SkillEffectBase, new() => Of<TEffect, NoProperties>();

    /// <param name="name">The name in tables and saved battles, where it is not that of the class.</param>
    public static EffectClass Of<TEffect, TProperties>(string? name = null)
        where TEffect : SkillEffectBase, new()
        where TProperties : new() => new(name ?? typeof(TEffect).Name, () => new TEffect(), typeof(TProperties), null);

    public static EffectClass Of<TEffect, TProperties, TInheritanceProperties>()
        where TEffect : SkillEffectBase, new()
        where TProperties : new()
        where TInheritanceProperties : new() =>
        new(typeof(TEffect).Name, () => new TEffect(), typeof(TProperties), typeof(TInheritanceProperties));

    /// <summary>Creates a link from its parameters; anything but a JSON object gives the defaults.</summary>
    public EffectLink CreateLink(JToken? parameter) => CreateLink(parameter, parameter);

    /// <summary>A link from the two records of its saved form.</summary>
    public EffectLink CreateLink(JToken? parameter, JToken? inheritanceParameter) => new(
        this,
        Read(parameter, _property),
        _inheritanceProperty is null ? null : Read(inheritanceParameter, _inheritanceProperty));

    internal SkillEffectBase Create() => _create();

    private static object Read(JToken? json, Type type)
    {
        var record = Activator.CreateInstance(type)!;
        if (json is JObject values)
        {
            DataJson.Fill(record, values);
        }

        return record;
    }

    private sealed class NoProperties;
}
