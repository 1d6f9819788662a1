using Quillfen.Game.Character;

namespace Quillfen.Game.Sales;

/// <summary>A sidekick that can be chosen for a job, with the icon of its bonus.</summary>
public sealed class SalesSidekickSelectIconButton : SidekickIconObject
{
    /// <summary>A plain rise is the only bonus whose icon goes without a frame.</summary>
    private const string BaseUpIcon = "icon_salesBonus_baseUp";

    [Fill] public SalesChoiceMarks ChoiceMarks { get; set; } = null!;
    [Fill] public SceneObject BonusFrame { get; set; } = null!;
    [Fill] public Image BonusIcon { get; set; } = null!;

    public void DrawBonus(string? address)
    {
        BonusIcon.Object.ActiveSelf = address is { Length: > 0 };
        BonusFrame.ActiveSelf = address is { Length: > 0 } and not BaseUpIcon;
        if (address is { Length: > 0 })
        {
            ResourceLoader.AsyncSpriteLoad(BonusIcon, address, this);
        }
    }
}
