namespace Quillfen.Game.Adv;

/// <summary>Answers a scenario's "SendMessage" with the effect that it names. The effect starts and ends by itself.</summary>
public sealed class AdvEffectEmitter : Component
{
    [Fill] public SceneObject EffectArea { get; set; } = null!;

    public void OnDoCommand(ScenarioRow row) => EmitEffect(row.Need<string>(1)).Forget();

    public async Task EmitEffect(string address) => (await ResourceLoader.Load<Template>(address, this)).Create(EffectArea);
}
