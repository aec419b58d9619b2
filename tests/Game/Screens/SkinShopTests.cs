using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Driftrow.Tests.Island;
using static CharacterManager;

namespace Driftrow.Tests.Screens;

public sealed class SkinShopTests : IDisposable
{
    private readonly Busy raft = new();
    private readonly List<string> chosen = [];

    public SkinShopTests()
    {
        OpenWardrobe();
        ShopManager.onChangeSkin.Add(skin => chosen.Add(skin.ID));
    }

    private static Character Sailor => CharacterManager.instance!.GetCharacter(Characters.PLAYER)!;

    public void Dispose() => raft.Dispose();

    [Fact]
    public void A_newcomer_buys_the_first_skin_and_wears_it_for_good()
    {
        Show(money: 8000);
        Assert.True(UIShop.isOnboarding);
        Select("Pirate");
        Assert.Contains("[5k]", raft.App.ScreenText);
        raft.App.ClickOn("5k");
        raft.App.Step();
        Assert.Equal((3000, false), (Currencies.money.amount, UIShop.isOnboarding));
        raft.App.ClickOn("SELECT");
        raft.App.Step();
        Assert.Contains("(ACTIVE)", raft.App.ScreenText);
        Assert.Equal(["Pirate"], chosen);

        raft.Restart();
        OpenWardrobe();
        Assert.Equal("Pirate", Sailor.activeSkin!.ID);
    }

    [Fact]
    public void A_poor_newcomer_pays_what_there_is()
    {
        Show(money: 999);
        Select("Pirate");
        raft.App.ClickOn("999");
        Assert.Equal(0, Currencies.money.amount);
        Assert.True(Sailor.skins[1].isUnlocked);
    }

    [Fact]
    public void Some_skins_are_earned_by_videos_and_trying_them_on_gives_nothing()
    {
        Show(money: 0);
        Select("Diver");
        Assert.Empty(Busy.Sailor.activeSpeedBoosts);
        for (var watched = 0; watched < 3; watched++)
        {
            raft.App.ClickOn($"WATCH\n{watched}/3");
            FakeSdk.Ads.Rewarded.End(wasRewarded: true);
            raft.App.Step();
        }

        Assert.Contains("[SELECT]", raft.App.ScreenText);
    }

    [Fact]
    public void A_skin_that_is_gone_reads_as_the_first_and_animals_wait_until_they_are_hired()
    {
        Preferences.SetText("PLAYER_ActiveSkin", "Astronaut");
        Show(money: 0);
        Assert.Contains("(ACTIVE)", raft.App.ScreenText);
        Assert.Equal("Sailor", UIShop.instance!.currentSkin!.ID);
        Assert.Equal("1", UIShop.instance.counterLabel.Text);
        raft.App.ClickOn("left");
        Assert.Equal("25", UIShop.instance.counterLabel.Text);
        raft.App.ClickOn("right");
        Assert.Equal("1", UIShop.instance.counterLabel.Text);
    }

    [Fact]
    public void Nothing_survives_a_reset_not_even_what_is_written_on_the_way_out()
    {
        Currencies.money.Set(500);
        UIDebugScreen.instance!.Show();
        raft.App.Run(0.5);
        raft.App.ClickOn("Delete everything");
        Currencies.money.Add(5);
        raft.Restart();
        Assert.Equal(0, Currencies.money.amount);
    }

    private static void OpenWardrobe() => new SceneObject("Characters").Add<CharacterManager>(static m => m.characters =
    [
        new Character
        {
            character = Characters.PLAYER,
            skins =
            [
                new Skin { ID = "Sailor" },
                new Skin { ID = "Pirate", unlockMethod = Skin.UnlockMethod.ONBOARDING },
                new Skin { ID = "Diver", unlockMethod = Skin.UnlockMethod.ADS, value = 3, specialAbility = Skin.SpecialAbility.SPEED_BOOST, modifierAmount = 1 },
            ],
        },
        .. Enum.GetValues<Characters>().Skip(1).Select(static who => new Character { character = who, skins = [new Skin { ID = "Natural" }] }),
    ]);

    private void Show(double money)
    {
        Currencies.money.Set(money);
        UIShop.instance!.Show();
        raft.App.Run(0.6);
    }

    private void Select(string id)
    {
        UIShop.instance!.list.Shown.Single(item => item.skin.ID == id).SelectHero();
        raft.App.Step(2);
    }
}
