using Quillfen.Game.Battle;
using Quillfen.Game.Quest;
using Quillfen.Game.UI;

namespace Quillfen.Game.TeamEdit;

/// <summary>The auto-battle switch on the board of a quest. A quest that forbids auto battle turns it off and hides it.</summary>
public class BattleTeamEditAutoFunctionPresenter : Component
{
    [Fill] public Button AutoButton { get; set; } = null!;
    [Fill] public OnOffComponentView OnOffComponentView { get; set; } = null!;

    private static bool CanAuto => QuestMaster.Find(QuestManager.Instance.QuestId) is not { CanNotAuto: true };

    protected override void OnStarted()
    {
        var mode = BattleMode.Instance;
        mode.SetAutoMode(mode.AutoMode && CanAuto);
        mode.AutoModeReact.Subscribe(OnOffComponentView.Set).AddTo(this);
        AutoButton.OnTap(this, () => mode.SetAutoMode(!mode.AutoMode && CanAuto));
        AutoButton.Object.ActiveSelf = CanAuto;
    }
}
