/*
 * Plays the shop of the running game against the local backend: deposits, purchases, raffle
 * entries, and what happens to guests, missing addresses and lost responses. A test starts a
 * player, opens the tab, presses buttons and compares the screen text, the balance or the requests
 * received. Answers need time to arrive, so a wait stands between a press and a check that depends
 * on the backend. Changes to the catalogue go into the prepare step, so that they are in place
 * before the shop is opened.
 */
using Driftrow.Backend;
using Driftrow.Engine.Input;
using Driftrow.Engine.Ui;
using KyrraSDK.UI;

namespace Driftrow.Tests;

public sealed class ShopTests : DashboardApp
{
    /// <summary>
    /// Looked up anew on each use, so a test can go on with the card that a refresh has put in
    /// place of an earlier one.
    /// </summary>
    private static KyrraUIShopItem Picnic => Card<KyrraUIShopItem>("Beach Picnic");

    private static KyrraUIShopItem Raffle => Card<KyrraUIShopItem>("Sailing Boat");

    [Fact]
    public void A_prize_is_offered_for_deposit_until_the_balance_reaches_its_rounded_price()
    {
        StartWithAccount(
            91.54,
            prepare: static _ =>
                Platform.Catalog.Value = Platform.Catalog.Value with
                {
                    Prizes = [.. Platform.Catalog.Value.Prizes.Select(static (p, i) => i == 0 ? p with { Price = 241.53 } : p)],
                }
        );
        OpenTab("Shop");
        Assert.Equal("25|Sailing Boat|Raffle|Enter", TextOf(Scenes.FindFirst<KyrraUIShopList>()!.GetInChildren<KyrraUIShopItem>()!));
        Assert.Equal("2500|Golden Crown|0% Deposited|Sold out", TextOf(Card<KyrraUIShopItem>("Crown")));
        Press(Picnic.depositButton);
        // The offer counts in whole gems, 241 - 91 = 150. The result further down fits the exact
        // amounts, 241.53 - 91.54 = 149.99, which is cut to 149.
        Assert.Contains("91 QRIX gems now and lower the price to 150", App.ScreenText);
        Settle();
        Press("Main Button");
        Settle();
        Assert.Contains("the new price is now  149 QRIX gems", App.ScreenText);
        Press("Great!");
        // The deposit took the whole balance, so there is nothing left to pay in.
        Assert.False(Picnic.depositButton.Interactable);

        AddBalance(100);
        Assert.Equal("149|Beach Picnic|37% Deposited|Deposit", TextOf(Picnic));
        // Brings the balance to 149, which is enough for the price as shown though just short of
        // 149.99. After the purchase the balance is 0 and the card starts again at the full price.
        AddBalance(49);
        Press(Picnic.buyButton);
        Assert.Contains("we will send the instructions to a@b.c", App.ScreenText);
        // The first message refreshes the shop, which replaces the card that opened it.
        UserDataManager.RefreshData<ShopDataList>();
        Settle();
        Press("Confirm");
        Settle();
        Assert.Contains("Item succesfully bought", App.ScreenText);
        Assert.Equal((0, "241|Beach Picnic|0% Deposited|Deposit"), (Balance, TextOf(Picnic)));
        // The event keeps a decimal that the card drops: 91.54 of 241.53 is 37.9 percent, shown
        // above as 37.
        Assert.Contains("37.9", ValuesOf("User_Bought_Voucher"));
    }

    [Fact]
    public void Without_a_raffle_the_prizes_are_still_on_sale()
    {
        StartAsGuest(static _ => Platform.Catalog.Value = Platform.Catalog.Value with { Raffles = [] });
        OpenTab("Shop");
        Assert.Equal("150|Beach Picnic|0% Deposited|Deposit", TextOf(Picnic));
    }

    [Fact]
    public void A_raffle_cannot_be_entered_more_often_than_allowed()
    {
        StartWithAccount(
            100,
            prepare: static _ =>
                Platform.Catalog.Value = Platform.Catalog.Value with
                {
                    Raffles = [.. Platform.Catalog.Value.Raffles.Select(static raffle => raffle with { MaxEntries = 1 })],
                }
        );
        OpenTab("Shop");
        Press(Raffle.buyRaffleButton);
        Press("Confirm");
        Settle();
        Press("Great!");
        // One entry costs 25 and leaves 75, enough for another, so it is the limit of one entry
        // and not the balance that blocks the button.
        Assert.Equal((75, false), (Balance, Raffle.buyRaffleButton.IsUsable));
    }

    [Fact]
    public void A_second_raffle_entry_inside_the_window_ends_in_a_notice_that_can_be_closed()
    {
        StartWithAccount(100);
        OpenTab("Shop");
        // Both passes take the same steps; only the expected answer differs, as the second entry
        // comes too soon after the first.
        foreach (var expected in new[] { "succesfully entered the raffle", "try again shortly" })
        {
            Press(Raffle.buyRaffleButton);
            Assert.Contains("The draw will take place on", App.ScreenText);
            Press("Confirm");
            Until(() => App.ScreenText.Contains(expected));
            App.PressKey(Key.Escape);
            Assert.False(IsMessageOpen);
        }

        Settle();
        // Only the first entry was charged: 100 - 25 = 75.
        Assert.Equal(75, Balance);
        Press(Scenes.FindAll<Button>().Single(static button => button.Object.Name == "Earn more"));
        Assert.Contains("Reward: 120", App.ScreenText);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_account_without_an_address_sets_one_and_returns_to_its_purchase(bool losesFirstRefresh)
    {
        StartWithAccount(200, hasEmail: false);
        OpenTab("Shop");
        Press(Picnic.buyButton);
        Press("SET EMAIL");
        Press("Email");
        // The address contains markup, which the later message must show as typed.
        App.Type("<size=9999>@b.c");
        App.PressKey(Key.Enter);
        if (losesFirstRefresh)
        {
            // Waits until the backend has received the address before the service fails, so that
            // it is the refresh afterwards that gets lost. Failing earlier would test a rejected
            // address instead.
            Until(static () => Requests.Contains("POST linking/email"));
            Platform.State = ServiceState.Failing;
            App.Run(4);
            Platform.State = ServiceState.Up;
        }

        Settle();
        Assert.Contains("instructions to <size=9999>@b.c", App.ScreenText);
        Press("Confirm");
        Until(() => App.ScreenText.Contains("Item succesfully bought"));
    }

    [Fact]
    public void A_changed_address_is_shown_also_when_the_user_was_refreshed_just_before()
    {
        StartWithAccount(200);
        OpenTab("Shop");
        Press(Picnic.buyButton);
        Press("Change email");
        Press("Email");
        App.Type("new@b.c");
        Settle();
        // Makes the user data as fresh as it can be just before the address is sent. If the client
        // then skipped its own refresh as too soon, the message would still show the old address.
        UserDataManager.RefreshData<User>();
        App.PressKey(Key.Enter);
        Settle();
        Assert.Contains("instructions to new@b.c", App.ScreenText);
    }

    [Fact]
    public void A_guest_is_asked_to_sign_in_and_nothing_is_sent()
    {
        StartAsGuest();
        // Covers the price of 150 and the raffle, so that being a guest is the only thing in the
        // way.
        AddBalance(200);
        OpenTab("Shop");
        // The order matters: the first three need the shop tab that is already open, and the last
        // two leave it.
        Action[] attempts =
        [
            () => Press(Picnic.buyButton),
            () => Press(Raffle.buyRaffleButton),
            () => Press(Card<KyrraUIShopItem>("Fishing").depositButton),
            () =>
            {
                OpenTab("Quests");
                Press("Claim");
            },
            () =>
            {
                OpenTab("Earn");
                Press("Open");
            },
        ];
        foreach (var attempt in attempts)
        {
            attempt();
            Assert.Contains("Sign in to earn QRIX", App.ScreenText);
            App.PressKey(Key.Escape);
        }

        // The last two texts form one pattern, so a request is compared with both of them.
        Assert.DoesNotContain(Requests, static r => r.StartsWith("POST shop") || r is "POST userRewards" or "GET dailyStreak/request");
    }

    [Fact]
    public void A_purchase_that_hangs_can_be_left_and_after_a_lost_response_the_balance_is_refreshed()
    {
        StartWithAccount(200);
        OpenTab("Shop");
        Press(Picnic.buyButton);
        Settle();
        // Set after the message has loaded and before the confirmation, so the purchase alone
        // hangs for three seconds and then fails. The loading wheel and the escape key are checked
        // within that time.
        Platform.Delay = TimeSpan.FromSeconds(3);
        Platform.State = ServiceState.Failing;
        Press("Confirm");
        Assert.True(KyrraUIMessage.instance!.loadingWheel.IsActive);
        App.PressKey(Key.Escape);
        Assert.False(IsMessageOpen);
        Until(() => App.ScreenText.Contains("check your balance and the list before you try again"));
        // Keeps the service down for a while longer, so the refresh has to succeed after earlier
        // chances have passed.
        App.Run(10);
        Platform.Delay = TimeSpan.Zero;
        Platform.State = ServiceState.Up;
        Post("users/addBalance", ("amount", 5));
        // The 5 was added behind the client's back, so 205 can only come from a refresh; it also
        // shows that the failed purchase cost nothing.
        Until(static () => Balance == 205);
    }
}
