/*
 * Walks through the markets with the arrows of the sale screen, in the order of shopViewOrder, and
 * checks that player and camera follow. Tiles and preferences are prepared before Restart, so that
 * the new session begins with them.
 */
using Code.ZPSDKControllers;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Screens;

public sealed class MarketTests : GameFixture
{
    [Fact]
    public void Arrows_lead_to_the_next_market_and_take_the_player_along()
    {
        for (var order = 1; order < 20; order++)
            Own(order);
        // Newcomers don't see the menu yet.
        Preferences.SetInt("Do_onBoarding", 0);
        Preferences.SetInt("RatedApp", 1);
        Restart();
        RemoteParameters.useShopSwapping = true;
        App.Run(1);
        var view = CameraFollow.instance!.offset;
        var screen = UISaleShopScreen.instance!;
        var markets = UISaleShopScreen.shopViewOrder;
        Sailor.Teleport(markets[0].playerWarpPos.Position);
        App.Run(1.5);
        Assert.Same(markets[0], screen.currentShop);

        App.ClickOn("right");
        App.Run(2);
        Assert.Equal((true, markets[1]), (screen.isVisible, screen.currentShop));
        // The sailor must really stand at the new market, within 1 of its warp position.
        Assert.InRange((Sailor.Transform.Position - markets[1].playerWarpPos.Position).Length(), 0, 1);
        // Two steps left from index 1 go to 0 and then round to the last market.
        for (var i = 0; i < 2; i++)
        {
            App.ClickOn("left");
            App.Run(1);
        }

        Assert.Same(markets[^1], screen.currentShop);
        App.PressKey(Key.Escape);
        App.Run(1);
        // Leaving must restore the camera offset noted before the first market opened.
        Assert.Equal((false, view), (screen.isVisible, CameraFollow.instance.offset));
    }
}
