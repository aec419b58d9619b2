/*
 * Checks single parts of the rewards screens: text templates, prize messages, the grid builder and
 * scaler, the opening of a screen and the choice of text colour. The base class has already logged
 * the client in to a scripted API, so each test only builds the objects it needs. Templates and
 * prizes receive their data through static update calls, which reach every live message without
 * the test passing it in.
 */
using System.Numerics;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using KyrraSDK.UI;
using KyrraSDK.Util;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests;

public sealed class ScreenPartsTests : ScriptedRewardsApp
{
    [Theory]
    [InlineData("a åuser.balanceå b", "a 34 b")]
    [InlineData("#user.name#", "#user.name#")]
    [InlineData("a åmissingå lost åuser.nameå b", "a Måns <b> b")]
    [InlineData("a åuser.name", "a ")]
    public void Variables_are_replaced_and_their_values_are_never_markup(string template, string expected)
    {
        var label = Text("");
        _ = new KyrraSmartString(template, label);
        // The balance of 34.9 must read 34, so fractions are cut off and not rounded. The tag in
        // the name has to come out as plain characters.
        KyrraSmartString.UpdateUserVariables(new User { name = "Måns <b>", balance = 34.9 });
        Assert.Equal(expected, label.PlainText);
    }

    [Fact]
    public void A_discarded_message_no_longer_writes_to_its_label()
    {
        var label = Text("");
        var message = new InstantPrizeString(new ShopProductData { id = "p" });
        message.SetDescriptionString(label);
        KyrraSmartString.UpdateVouchers(new ShopDataList { products = [new() { id = "p", newPrice = 12.9 }] });
        message.Discard();
        // The price of 5 must not arrive: the label keeps the 12 that it got from 12.9 before the
        // discard.
        KyrraSmartString.UpdateVouchers(new ShopDataList { products = [new() { id = "p", newPrice = 5 }] });
        Assert.Contains(" 12 QRIX", label.PlainText);
    }

    [Theory]
    [InlineData(0, 0, new[] { 0 })]
    [InlineData(3, 0, new[] { 3, 0 })]
    [InlineData(3, 2, new[] { 1, 2 })]
    public void The_grid_builder_fills_rows_of_three(int count, int offset, int[] rows)
    {
        var box = new Template("Box", static () => Row().Object);
        var builder = Column().Object.Add<UIGridBuilder>(b => b.rowTemplate = box);
        builder.BuildGrid(box, 7);
        // Has to replace the seven cells of the first build. The offset uses up places in the
        // first row: with 3 cells and an offset of 2, one cell fits there and two go to the next.
        // A row that is exactly full is followed by an empty one.
        builder.BuildGrid(box, count, offset);
        App.Step();
        Assert.Equal(rows, builder.Transform.Children.ToArray().Select(static row => row.ChildCount));
    }

    [Fact]
    public void The_grid_scaler_widens_cells_and_columns_but_keeps_the_rows_apart_as_they_were()
    {
        App.Window.Size = new(540, 960);
        var grid = Make<Canvas>().Put(Grid(1, Row(), Row())).Spaced(10).With(static g => g.CellSize = new Vector2(50, 100));
        grid.Object.Add<GridScaler>(static scaler => scaler.scaleOnWidth = true);
        Assert.Equal(1.5 * 1080 * 0.45, grid.CellSize.X, 2);
        Assert.Equal(1.5 * 540 * 0.02, grid.Gap, 2);
        // Two rows of 100 and the old spacing of 10: the height takes no notice of the new gap of
        // 16.2.
        Assert.Equal(210, grid.Size.Y);
    }

    [Theory]
    [InlineData(false, false, false, true, true)]
    [InlineData(true, false, false, true, false)]
    [InlineData(false, true, false, false, true)]
    [InlineData(true, false, true, false, false)]
    public void Showing_a_screen_depends_on_its_animator_and_the_onboarding(
        bool instant,
        bool hasAnimator,
        bool isOnboarding,
        bool isShown,
        bool isTimed
    )
    {
        var owner = new SceneObject("Screen");
        if (hasAnimator)
            owner.Add<Animator>();
        var screen = owner.Add<BaseUIScreen>(s =>
        {
            s.panel = new SceneObject("Panel", owner.Transform);
            s.hideIfOnboarding = true;
        });
        onBoardingManager.isOnboarding = isOnboarding;
        screen.Show(instant);
        // Read straight after the call, without a step. With an animator the panel is not yet
        // active although the opening time is set; an instant show leaves that time at zero.
        Assert.Equal((isShown, isTimed), (screen.panel.ActiveSelf, screen.lastOpenTime > 0));
    }

    /// <summary>
    /// Both colours have one full channel, so a plain average of the channels could not tell them
    /// apart.
    /// </summary>
    [Fact]
    public void Text_on_green_is_black_and_on_red_white() =>
        Assert.Equal(
            (Color.Black, Color.White),
            (ColorUtil.GetBestTextContrast(Color.Hex(0x00FF00)), ColorUtil.GetBestTextContrast(Color.Hex(0xFF0000)))
        );
}
