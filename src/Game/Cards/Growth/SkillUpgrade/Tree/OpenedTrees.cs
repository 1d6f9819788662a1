using Quillfen.Game.Character;

namespace Quillfen.Game.Powerup.SkillUpgrade;

/// <summary>The heroes whose skill tree the player has seen on this device, by stock.</summary>
public sealed class OpenedTrees() : SeenList("OpenedSkillTrees")
{
    /// <summary>Whether this is the first look at a hero's tree, which then has been taken.</summary>
    public bool TakeFirstLook(int stockId)
    {
        if (Ids.Contains(stockId))
        {
            return false;
        }

        Ids.Add(stockId);
        Save();
        return true;
    }
}
