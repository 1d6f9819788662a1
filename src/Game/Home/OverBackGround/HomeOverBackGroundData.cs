namespace Quillfen.Game.Home;

/// <summary>The settings of one overlay, as given in the template.</summary>
public sealed class HomeOverBackGroundData : Component
{
    [Fill(Optional = true)] public int SortOrder { get; set; }
    [Fill(Optional = true)] public Vector2 Position { get; set; }
    [Fill(Optional = true)] public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>The kind of overlay: the address of its template.</summary>
    [Fill] public string PrefabAddress { get; set; } = "";

    /// <summary>Its content: a picture or a particle effect.</summary>
    [Fill] public string ResourceAddress { get; set; } = "";
}
