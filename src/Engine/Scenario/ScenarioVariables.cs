namespace Quillfen.Engine;

/// <summary>Scenario variables by name: strings, integers, floats and booleans.</summary>
public sealed class ScenarioVariables
{
    private readonly Dictionary<string, object> _values = [];

    /// <summary>Creates or overwrites a variable.</summary>
    public void Set<T>(string name, T value)
        where T : notnull => _values[name] = value;

    /// <summary>Changes a variable only when there is one of that name and type.</summary>
    public bool TrySet<T>(string name, T value)
        where T : notnull
    {
        if (_values.GetValueOrDefault(name) is not T)
        {
            return false;
        }

        _values[name] = value;
        return true;
    }

    public T Get<T>(string name, T otherwise)
        where T : notnull => _values.GetValueOrDefault(name) is T value ? value : otherwise;
}
