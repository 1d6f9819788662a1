using Quillfen.Game.UI;

namespace Quillfen.Game.Gacha;

/// <summary>Compares a character's price with the collected draws, and makes the exchange. Owning it already is no obstacle.</summary>
public sealed class GachaCharacterExchangeConfirmPresenter : Component
{
    [Fill] public Button OKButton { get; set; } = null!;
    [Fill] public RewardDrawer RewardIcon { get; set; } = null!;
    [Fill] public Text RewardName { get; set; } = null!;
    [Fill] public Text NeedPoint { get; set; } = null!;
    [Fill] public Text NowPoint { get; set; } = null!;
    [Fill] public SceneObject IsContractedObject { get; set; } = null!;
    [Fill] public SceneObject BeforeCanvas { get; set; } = null!;
    [Fill] public SceneObject AfterCanvas { get; set; } = null!;

    /// <summary>Names what came: for a character who was here already, that is something else.</summary>
    [Fill] public Text Outcome { get; set; } = null!;

    /// <summary>A gacha that has ended counts as having no draws.</summary>
    public async Task Initialization(GachaLimitCharacter character)
    {
        var gachas = await ServerDataCacher.GetGachaList(reload: false).EndWith(this);
        await RewardIcon.SetInstance();
        RewardIcon.DrawIcon(character, isDrawValue: false);
        RewardName.Value = character.GetName();
        IsContractedObject.ActiveSelf = character.IsOwned();
        DrawPoints(gachas.Find(gacha => gacha.GachaId == character.GachaId)?.DrawCount ?? 0, character.Price);
        OKButton.OnTap(this, () => ExecuteExchange(character));
    }

    private void DrawPoints(int now, int need)
    {
        NeedPoint.SetNumber(need);
        NowPoint.SetNumber(now);
        OKButton.Interactable = now >= need;
        NowPoint.Color = now < need ? Theme.Current.Color("cherry") : null;
    }

    private async Task ExecuteExchange(GachaLimitCharacter character)
    {
        var rewards = await GachaAPIConnector.ExchangeLimitCharacter(character).EndWith(this);
        Outcome.Value = RewardObjects.ListAbove("UI_GACHA_EXCHANGED", rewards);
        Audio.PlaySE(SEAddressConstant.ItemGet);
        (BeforeCanvas.ActiveSelf, AfterCanvas.ActiveSelf) = (false, true);
    }
}
