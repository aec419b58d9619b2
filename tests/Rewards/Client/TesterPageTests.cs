/*
 * Walks through the tester page by pressing its buttons and reading the screen. The steps build on
 * each other: the balance grows from 0 to 1000, 1002 and 1052, and deleting the account brings it
 * back to 0.
 */
using Driftrow.Engine.Ui;
using Norvella;
using Norvella.TesterGUI;

namespace Driftrow.Tests;

public sealed class TesterPageTests : RewardsApp
{
    [Fact]
    public void The_page_shows_the_client_and_its_buttons_change_the_account()
    {
        StartClient(static _ => Norvella.Utility.Application.IsTesterBuild = true);
        WaitForLogin();
        Core.GetService<ITesterGUIService>()!.Show();
        App.Step(2);
        Press("Rewards", "Connection: connected\nLogin route: GameServices\nRole: GUEST\nBalance: 0");
        Press("Add 1000 QRIX", "Balance: 1000");
        Press("Send a harvest", "Balance: 1002");
        Press("Fake a watched ad", "Balance: 1052");
        Press("Fill the piggy bank");
        Until(static () => UserDataManager.GetCurrentData<PiggyBankGet>() is { canClaim: true });

        Press("Delete the account");
        // The first press just asks; the request must wait for Confirm.
        Assert.DoesNotContain("DELETE users/me", Requests);
        Press("Confirm", "Login route: TestPlayer\nRole: GUEST\nBalance: 0");
    }

    private void Press(string caption, string thenReads = "")
    {
        // Scrolls the control into view and steps a frame before clicking, since the click goes to
        // a screen position. With no expected text, the wait ends at once because every string
        // contains the empty one.
        var control = Scenes.FindAll<UiElement>().Last(element => element is Button or Toggle && element.Caption == caption);
        control.GetInParents<ScrollView>()?.ScrollIntoView(control);
        App.Step();
        App.ClickOn(control);
        App.Step();
        Until(() => App.ScreenText.Contains(thenReads), 35, thenReads);
    }
}
