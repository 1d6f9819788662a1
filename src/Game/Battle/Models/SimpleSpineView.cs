using Quillfen.Engine.Skeletons;

namespace Quillfen.Game.Spine;

/// <summary>Shows the battle model of one of the player's heroes outside a battle.</summary>
public sealed class SimpleSpineView : Component
{
    [Fill] public SceneObject SpineInstantiateArea { get; set; } = null!;

    public async Task<Skeleton> CreateSpine(int cardId)
    {
        var card = OwnCards.Hero(cardId);
        var skeleton = new Skeleton { Model = await ResourceLoader.Load<SkeletonModel>(card.GetSpineFilename(), this) };
        new SceneObject(skeleton.Model.Name, SpineInstantiateArea).Add(skeleton);
        return skeleton;
    }
}
