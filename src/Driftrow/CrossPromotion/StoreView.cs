/*
 * Shows store sheets and launch notices as phone screens, which pause the game until they close. A
 * sheet with a listing offers the game for installation; one without shows a notice.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.StandIns.Store;

namespace Driftrow.CrossPromotion;

/// <summary>Draws the phone's app store in the game's own style.</summary>
public static class StoreView
{
    /// <summary>
    /// Open shows the screen at once; only the action it returns, which removes the screen, waits
    /// for Closed.
    /// </summary>
    public static void Show(StoreSheet sheet) =>
        sheet.Closed += PhoneScreen.Open(
            sheet.Listing is { } game
                ? StoreScreens.Sheet(game.LoadIcon(), game.name, game.genre, game.slogan, sheet.IsInstalled, sheet.Install, sheet.Close)
                : StoreScreens.Notice("Store", NoticeText(sheet), sheet.Close)
        );

    public static void ShowLaunch(string gameName)
    {
        Action? close = null;
        // The button needs the action that Open returns only later, so it reads the variable when
        // pressed.
        close = PhoneScreen.Open(StoreScreens.Notice("Installed", $"On a phone, {gameName} would start now.", () => close!()));
    }

    private static string NoticeText(StoreSheet sheet) =>
        sheet.IsOwnGame
            ? $"Thank you! On a phone, the store would open now, so that you could rate {AppInfo.ProductName}."
            : "This game is not in the store.";
}
