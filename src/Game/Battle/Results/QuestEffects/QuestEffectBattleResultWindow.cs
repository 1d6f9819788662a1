/*
 * Reads the rewards and quest effects from the message and shares them out among the presenters
 * and the two status areas. The banners get only the selected effects, while the areas get the
 * full buff and debuff lists, because they also count and dim what was off. The experience display
 * starts last, after its setup and the picture are done.
 */
using Quillfen.Game.Quest.QuestEffect;

namespace Quillfen.Game.Battle.QuestEffectBattle;

/// <summary>The victory in a quest with quest effects: which of them the player had switched on.</summary>
public sealed class QuestEffectBattleResultWindow : BattleResultWindowBase
{
    [Fill] public QuestEffectBattleResultPresenter Presenter { get; set; } = null!;
    [Fill] public BattleResultExpPresenter ExpPresenter { get; set; } = null!;
    [Fill] public QuestEffectStatusArea BuffArea { get; set; } = null!;
    [Fill] public QuestEffectStatusArea DebuffArea { get; set; } = null!;

    public override async Task InitializationAsync(WindowMessage message)
    {
        var rewards = message.Read<List<Reward>>("rewards", []);
        var effects = message.Read<List<QuestEffectStatus>>("questEffects");
        PlayWinVoice();
        Presenter.SetInfo(QuestId, Heroes);
        Presenter.Initialization(effects.FindAll(effect => effect.IsSelected));
        BuffArea.DrawStatus(effects.FindAll(effect => effect.IsBuff), isBuff: true);
        DebuffArea.DrawStatus(effects.FindAll(effect => !effect.IsBuff), isBuff: false);
        await Task.WhenAll(SetDicingImage(), ExpPresenter.Initialization(Heroes, rewards));
        // Not awaited, so initialization ends without waiting for this display.
        ShowExp(ExpPresenter, rewards).Forget();
    }
}
