namespace Quillfen.Game.Character.Detail;

/// <summary>Tells a hero from an anti-hero.</summary>
public sealed class HeroTypeView : Component
{
    /// <summary>The mark of each <see cref="HeroType"/>, in the order of their values.</summary>
    [Fill] public List<SceneObject> ImageSet { get; set; } = [];

    public void Draw(HeroType heroType)
    {
        for (var i = 0; i < ImageSet.Count; i++)
        {
            ImageSet[i].ActiveSelf = i == (int)heroType;
        }
    }
}
