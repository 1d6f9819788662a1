namespace Quillfen.Game.Battle;

/// <summary>One member in the battle's list: figure, name and skills.</summary>
public sealed class BattleListCharacterDrawer : Component
{
    /// <summary>The position of the team that it shows.</summary>
    [Fill] public int PosId { get; set; }
    [Fill] public CharacterDicingImage DicingImage { get; set; } = null!;
    [Fill] public Text CharacterName { get; set; } = null!;
    [Fill] public BattleSkillViewList SkillViewList { get; set; } = null!;

    public async Task Draw(BattleCharacter character)
    {
        CharacterName.Value = character.Data.Name;
        SkillViewList.Draw(character);
        try
        {
            await DicingImage.ShowCombatant(character, DisplayType.BattleStatus);
        }
        catch (AssetMissingException failure)
        {
            // The battle can be fought without it.
            Log.Error(failure, "The list has no figure for {0}", character.Data.Name);
            DicingImage.Pictures = null;
        }
    }
}
