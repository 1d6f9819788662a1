namespace Quillfen.SceneManagement;

/// <summary>The additive scenes of the main menu; each value is named like its scene.</summary>
public enum SceneCategory
{
    Add_Home = 0,
    Add_Powerup = 1,
    Add_Teamedit = 2,
    Add_Gacha = 3,
    Add_Shop = 4,
    Add_Sales = 5,
    Add_Questselect = 6,
    Other = 7,
}
