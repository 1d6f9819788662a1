/*
 * Deletes the saved battle at its fixed path, and completes reward drawing at once without showing
 * anything.
 */
namespace Quillfen.Game.Quest;
public sealed class FirstRewardWindow : Component { public Task DrawReward(List<Reward> r) => Task.CompletedTask; }
public static class BattleSaveData { public static void Remove() => Quillfen.Game.File.FileOperator.Remove("datas/battleSaveData"); }
