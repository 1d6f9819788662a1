namespace Quillfen.Packing.Sounds;

/// <summary>How loud a stretch of bars is played, from its first velocity to its last.</summary>
internal readonly record struct Dynamics(float First, float Last, int StartBar, int EndBar)
{
    private static readonly Dictionary<string, float> Velocities = new()
    {
        ["pp"] = .27f,
        ["p"] = .36f,
        ["mp"] = .47f,
        ["mf"] = .6f,
        ["f"] = .74f,
        ["ff"] = .88f,
    };

    /// <summary>What a section says for all of its parts.</summary>
    public static Dynamics Of(Section section)
    {
        float velocity = Velocities[section.Settings.Text("loud", "mf")];
        return new Dynamics(velocity, velocity, 0, 1);
    }

    /// <summary>Reads a word like "@p..f" or "@f", which counts until the next one.</summary>
    public static Dynamics Read(List<ScoreWord> words, int index, int bars)
    {
        string[] marks = words[index].Text[1..].Split("..");
        int next = words.FindIndex(index + 1, word => word.IsDynamics);
        return new Dynamics(Velocities[marks[0]], Velocities[marks[^1]], words[index].Bar, next < 0 ? bars : words[next].Bar);
    }

    public float VelocityAt(int bar, double beat, int beatsPerBar)
    {
        double share = Math.Clamp((bar - StartBar + beat / beatsPerBar) / Math.Max(1, EndBar - StartBar), 0, 1);
        return (float)(First + (Last - First) * share);
    }
}
