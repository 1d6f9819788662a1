namespace Quillfen.Game.Sales;

public static class SalesVoice
{
    /// <summary>Lets one of the heroes speak, drawn among those that have a voice.</summary>
    public static void Play(IEnumerable<int> heroIds, VoiceKind kind)
    {
        var voiced = heroIds.FindExistingRows(CardMaster.Find).FindAll(card => VoiceMaster.HasVoice(card.StockId, ResourceCardType.Hero));
        if (voiced.GetRandom() is { } speaker)
        {
            Audio.PlayVoice(speaker.GetVoiceFilename(kind));
        }
    }
}
