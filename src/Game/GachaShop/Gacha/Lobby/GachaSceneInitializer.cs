namespace Quillfen.Game.Gacha;

/// <summary>The controller of the gacha scene, which can be entered on a given gacha.</summary>
public sealed class GachaSceneInitializer : SceneBehaviour
{
    [Fill] public GachaWindow GachaWindow { get; set; } = null!;

    protected override void Initialization()
    {
        if (Arguments.Read<int?>("gachaId", null) is { } gachaId)
        {
            GachaWindow.OpenSpecifiedGacha(gachaId).Forget();
        }

        IsCompleteInitialization = true;
    }

    protected override Task InternalStartProcessing() => Task.CompletedTask;
}
