using Quillfen.Engine.Skeletons;

namespace Quillfen.Engine;

/// <summary>
/// Lets assets other than markup be loaded as a <see cref="Template"/>: a model, for example, gives an object that
/// shows it. Code that spawns an effect need not know its kind.
/// </summary>
internal static class TemplateKinds
{
    private static readonly Dictionary<string, Func<AssetFile, Template>> Kinds = new()
    {
        ["timeline"] = ReadTimeline,
        ["particles"] = file => Empty(file).With<ParticleEmitter>(nameof(ParticleEmitter.Effect), ParticleEffect.Read(file)),
        ["sequence"] = file => Empty(file).With<ParticleEmitter>(nameof(ParticleEmitter.Effect), ParticleEffect.ReadSequence(file)),
        ["skeleton"] = file => Empty(file).With<Skeleton>(nameof(Skeleton.Model), SkeletonModel.Read(file)),
    };

    public static Template? Read(AssetFile file) => Kinds.TryGetValue(file.Entry.Kind, out var read) ? read(file) : null;

    /// <summary>A timeline's player is added to the root of the template that has its objects.</summary>
    private static Template ReadTimeline(AssetFile file)
    {
        var timeline = Timeline.Read(file);
        var objects = timeline.Template.Length == 0 ? Empty(file) : TemplateFiles.ReadMarkup(
            file.Beside(timeline.Template, "screen")
                ?? throw new InvalidDataException($"there is no template '{timeline.Template}'"));
        objects.Root.Name = objects.Root.Id ?? file.Entry.Address;
        foreach (var (id, inner) in timeline.Inner)
        {
            var node = objects.Root.All().FirstOrDefault(node => node.Id == id)
                ?? throw new InvalidDataException($"'{timeline.Template}' has no '{id}' for an inner timeline");
            node.Add<TimelinePlayer>(nameof(TimelinePlayer.Timeline), inner);
        }

        return new Template(file.Entry.Address, objects.Root).With<TimelinePlayer>(nameof(TimelinePlayer.Timeline), timeline);
    }

    /// <summary>One object without components.</summary>
    private static Template Empty(AssetFile file)
    {
        var name = file.Entry.Address;
        return new Template(name, new TemplateNode { File = file.Name, Line = 1, Name = name, Around = new NameScope() });
    }

    /// <summary>Adds a component to the root, with the value that it shows.</summary>
    private static Template With<T>(this Template template, string member, object value)
        where T : Component
    {
        template.Root.Add<T>(member, value);
        return template;
    }
}
