namespace Quillfen.Game.Character.Detail;

/// <summary>A hero's icon with its relation level to some sidekick.</summary>
public class HeroLoveIndexIcon : Component
{
    [Fill] public HeroIconObject IconObject { get; set; } = null!;
    [Fill] public Text LoveIndexValue { get; set; } = null!;

    public void Draw(UserHeroCard heroCard, int value)
    {
        IconObject.CreateIcon(heroCard);
        LoveIndexValue.SetNumber(value);
    }

    public void SetIconLongTapEnable(bool enable) => IconObject.SetTapEnable(enable);
}
