namespace Quillfen.Game.Data;

/// <summary>The URL of the news popup from the last login, to be shown once.</summary>
public static class UserInformationPopup
{
    private static string _popupURL = "";

    public static bool IsSetURL => _popupURL.Length > 0;

    /// <summary>Reading the URL clears it.</summary>
    public static string PopupURL
    {
        get
        {
            var address = _popupURL;
            _popupURL = "";
            return address;
        }
        set => _popupURL = value;
    }

    public static void UpdatePopupURL(string responseJson)
    {
        var address = (string?)DataJson.ReadObject(responseJson)["popupInformation"];
        if (!string.IsNullOrEmpty(address))
        {
            PopupURL = address;
        }
    }
}
