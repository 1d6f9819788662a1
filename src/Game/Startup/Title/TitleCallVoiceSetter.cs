namespace Quillfen.Game.Startup;

/// <summary>Plays a voice clip that announces the game's title.</summary>
public sealed class TitleCallVoiceSetter : Component
{
    [Fill(Optional = true)] public AssetReference? Setting { get; set; }

    /// <summary>A voice clip that fails to load is skipped.</summary>
    public async Task Play()
    {
        if (Setting is not { IsValid: true })
        {
            return;
        }

        try
        {
            (await ResourceLoader.Load<TitleCallSettings>(Setting, this)).PlayRandom();
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error(failure, "The title call cannot be played");
        }
    }
}
