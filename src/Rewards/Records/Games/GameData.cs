/*
 * Describes one game and gives a screen what it needs to show and start it. The device's platform
 * picks the store link, while the install state is looked up in the player's current
 * UserGameplayDataList. The image methods pass a URL to the base class, which downloads it and
 * draws it if the element still exists. A click on the play button raises OnClickPlayGame with
 * this game, and its subscribers do the rest.
 */
namespace KyrraSDK;

/// <summary>One game of the catalogue.</summary>
public class GameData : ServerGetListItem
{
    public string name = "";
    public string description = "";
    public string url = "";
    public string imageUrl = "";
    public string iconUrl = "";
    public string gifUrl = "";
    public string videoUrl = "";
    public string appleUrl = "";
    public string androidUrl = "";

    /// <summary>"native" or "instant".</summary>
    public string type = "";

    public string iosId = "";
    public float rewardMultiplier;
    public float offerwallReward;
    public float offerwallTime;

    public event Action<GameData>? OnClickPlayGame;

    public override string GetLink() => Get_Url();

    /// <summary>The game's store page on this device; empty on a device that has no such store.</summary>
    public string Get_Url() =>
        Get_IsAndroidDevice() ? androidUrl
        : Get_IsAppleDevice() ? appleUrl
        : "";

    public bool Get_IsAndroidDevice() => AppInfo.Platform == "Android";

    public bool Get_IsAppleDevice() => AppInfo.Platform == "iOS";

    /// <summary>
    /// Also false while no gameplay list is loaded, so false does not prove that the game is
    /// missing.
    /// </summary>
    public bool Get_IsInstalled() => UserDataManager.GetCurrentData<UserGameplayDataList>()?.Get_HasID(id) ?? false;

    /// <summary>
    /// Not the opposite of Get_IsInstalled: on a device that is neither Android nor iOS, this and
    /// its Apple counterpart are both false.
    /// </summary>
    public bool Get_IsAndroidDevice_NotInstalled() => Get_IsAndroidDevice() && !Get_IsInstalled();

    public bool Get_IsAppleDevice_NotInstalled() => Get_IsAppleDevice() && !Get_IsInstalled();

    public string Get_GameNameString() => name;

    public string Get_GameDescriptionString() => description;

    /// <summary>
    /// Prefers the GIF; if both are empty, the result is empty too.
    /// </summary>
    public string Get_GIFOrImageURL() => gifUrl.Length > 0 ? gifUrl : imageUrl;

    public void Get_AssignImageOrGIF(RawImage rawImage) => AssignTextureToRawImage(Get_GIFOrImageURL(), rawImage);

    public void Get_AssignImage(RawImage rawImage) => AssignTextureToRawImage(imageUrl, rawImage);

    public void Get_AssignIcon(RawImage rawImage) => AssignTextureToRawImage(iconUrl, rawImage);

    /// <summary>
    /// The event is read at the click, so later subscribers are reached, and without any the click
    /// does nothing.
    /// </summary>
    public void SubscribeButton_PlayGame(Button button) => SubscribeButtonToEvent(button, () => OnClickPlayGame?.Invoke(this));

    /// <summary>
    /// Subscribing the same list twice makes one click invoke it twice.
    /// </summary>
    public void SubscribeEvent_PlayGame(EventList<GameData> listeners) => OnClickPlayGame += listeners.Invoke;
}
