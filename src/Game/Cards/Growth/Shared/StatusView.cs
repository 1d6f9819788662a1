using Quillfen.Game.Character;
using SkiaSharp;

namespace Quillfen.Game.Powerup;

/// <summary>A hero's level and four values, those that a step changes in a colour of their own.</summary>
public class StatusView : Component
{
    [Fill(Optional = true)] public Text? LvValue { get; set; }
    [Fill] public Text HpValue { get; set; } = null!;
    [Fill] public Text AtkValue { get; set; } = null!;
    [Fill] public Text SpdValue { get; set; } = null!;
    [Fill] public Text ViewValue { get; set; } = null!;

    /// <summary>Whether the level is followed by its cap: 25/30.</summary>
    public bool DrawMaxLv { get; set; }

    /// <summary>The colour of a value; null is the ink of the panel that it lies on.</summary>
    public static SKColor? ColorOf(bool? isChanged) => isChanged == true ? Theme.Current.Color("value.changed") : null;

    public void DrawParameter(int cardId, int lv, IsChangeParam? isChangeParam)
    {
        var hero = OwnCards.Hero(cardId);
        LvValue?.Color = ColorOf(isChangeParam?.LvIsChange);
        LvValue?.Value = DrawMaxLv ? $"{lv}/{HeroCardExpMaster.RankMaxLv(hero)}" : $"{lv}";
        DrawColors(isChangeParam);
        DrawParameter(ParameterAt(hero, lv));
    }

    /// <summary>Draws the hero at a level and marks what differs from another.</summary>
    public void DrawStep(UserHeroCard hero, int fromLv, int toLv) =>
        DrawParameter(hero.CardId, toLv, new IsChangeParam(ParameterAt(hero, fromLv), ParameterAt(hero, toLv)));

    public virtual void DrawParameter(CardParameter parameter) => Write(parameter);

    protected void DrawColors(IsChangeParam? change)
    {
        HpValue.Color = ColorOf(change?.HpIsChange);
        AtkValue.Color = ColorOf(change?.AtkIsChange);
        SpdValue.Color = ColorOf(change?.SpdIsChange);
        ViewValue.Color = ColorOf(change?.ViewIsChange);
    }

    protected void Write(CardParameter parameter, string? format = null)
    {
        HpValue.SetNumber(parameter.HP, format);
        AtkValue.SetNumber(parameter.Attack, format);
        SpdValue.SetNumber(parameter.Agility, format);
        ViewValue.SetNumber(parameter.AddView, format);
    }

    private static CardParameter ParameterAt(UserHeroCard hero, int lv) =>
        hero.Master?.GetParameterByLevel(lv) ?? MissingData.Report<CardParameter>((hero.CardId, lv)) ?? new CardParameter();
}
