namespace Quillfen.Game.Character.Detail;

/// <summary>The column of a sidekick's skins, with the default skin at its foot.</summary>
public sealed class SidekickSkinChangeButtonView : Component
{
    [Fill] public Template ButtonObject { get; set; } = null!;

    public void CreateButtons(SidekickSkinChoice choice)
    {
        for (var index = choice.Skins.Count - 1; index >= 0; index--)
        {
            ButtonObject.Create<SidekickSkinChangeButton>(Object).InitButton(choice, index);
        }
    }
}
