/*
 * Resolves the addresses of a boss's UI prefabs. Each falls back on its own when null or empty, so
 * a battle can replace the mark and keep the usual presenter.
 */
namespace Quillfen.Game.Data;

/// <summary>A boss's UI settings: those of its battle, or the defaults.</summary>
public class BossUIModel(BossUIInformation? information)
{
    public const string BaseBossMark = "BossMark";
    public const string BaseBossBattlePresenter = "BossBattleCharacterPresenter";

    public string GetBossMarkAddress() => UseOr(information?.BossMarkPrefabAddress, BaseBossMark);

    public string GetBossBattlePresenterAddress() =>
        UseOr(information?.OverBossUIPrefabAddress, BaseBossBattlePresenter);

    private static string UseOr(string? address, string usual) => string.IsNullOrEmpty(address) ? usual : address;
}
