/*
 * Checks helpers that scale a model to a wanted size, stand it on a floor, form plurals, make
 * identifiers and tell whether the pointer is over the interface. The model tests share Model,
 * which builds a mesh with an exact bounding box, so the expected scales can be worked out by
 * hand. The pointer test instead lays out a real canvas and presses on it through the headless
 * window.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Tests.Foundation;

public sealed class GameUtilTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(2, 1, 1, 0.62f, 0.31f)]
    [InlineData(1, 1, 0.5f, 0.62f, 1.24f)]
    [InlineData(1, 2, 0, 0.5f, 0.25f)]
    [InlineData(1, 1, 0, 0.5f, 1)]
    public void Models_are_sized_by_their_largest_side(float x, float y, float z, float wanted, float scale)
    {
        // A side of 2 gives 0.62 / 2 = 0.31. When width and height tie, the depth decides: 1 × 1 ×
        // 0.5 gives 0.62 / 0.5 = 1.24, and a depth of 0 leaves the scale at 1.
        var model = Model(x, y, z);
        GameUtil.SizeObjectToFixedWorldSize(model, wanted);
        Assert.Equal(scale, model.Transform.LocalScale.X, 4);
    }

    [Fact]
    public void Width_and_depth_can_decide_alone()
    {
        var model = Model(0.5f, 3, 1.3f);
        // The height of 3 is ignored and the depth of 1.3 decides: 0.65 / 1.3 = 0.5. With the
        // height it would be about 0.22.
        GameUtil.SizeObjectToFixedWorldSizeXZ(model, 0.65f);
        Assert.Equal(0.5f, model.Transform.LocalScale.X, 4);
    }

    [Fact]
    public void A_model_stands_on_the_floor_wherever_its_pivot_is()
    {
        // The box lies off the pivot, from 2.5 to 3.5 in X and from -2 to 0 in Y. Placing the
        // pivot itself at the wanted point would therefore fail in both.
        var model = Model(1, 2, 1, new Vector3(3, -1, 0));
        GameUtil.PositionObjectOnFloor(model, new Vector3(5, 2, 7));
        var box = model.Get<MeshRenderer>()!.Bounds;

        Assert.Equal((5f, 2f, 7f), (box.Center.X, box.Min.Y, box.Center.Z));
    }

    [Theory]
    [InlineData("wood", 1, "wood")]
    [InlineData("wood", 2, "woods")]
    [InlineData("glass", 0, "glass's")]
    public void Plurals(string word, int number, string expected) => Assert.Equal(expected, GameUtil.PluralString(word, number));

    [Fact]
    public void An_identifier_joins_time_number_and_chance()
    {
        // The number is written in hexadecimal, 255 as FF, and so are the seconds, which count
        // from 08:00 on the first day of 1970. Of the third part only its presence is checked.
        var parts = UniqueID.Create("255").Split('-');

        Assert.Equal(3, parts.Length);
        Assert.Equal("FF", parts[1]);
        Assert.Equal(Math.Round((Clock.UtcNow - new DateTime(1970, 1, 1, 8, 0, 0)).TotalSeconds), Convert.ToInt64(parts[0], 16));
    }

    [Fact]
    public void A_press_on_a_button_is_not_meant_for_the_world()
    {
        var canvas = new SceneObject("canvas").Add<Canvas>();
        canvas.Put(Make<Button>().Sized(200, 200));
        // The canvas gets two frames before the middle of the window is pressed. The later press
        // at (1, 1) is in a corner, outside the button.
        app.Step(2);
        var middle = app.Window.Size / 2;
        app.Press(middle);
        app.Step();
        Assert.True(GameUtil.IsPointerOverUi());
        app.Release(middle);
        app.Step();
        app.Press(Vector2.One);
        app.Step();
        Assert.False(GameUtil.IsPointerOverUi());
    }

    private static SceneObject Model(float x, float y, float z, Vector3 middle = default)
    {
        var half = new Vector3(x, y, z) / 2;
        var shape = new MeshBuilder();
        // One triangle is enough: two opposite corners already span the whole box, and the third
        // point stays within it. A side of 0 is allowed.
        shape.Triangle(middle - half, middle + half, middle + (half with { X = -half.X }), Color.White);
        var model = new SceneObject("model");
        model.Add<MeshRenderer>(renderer => renderer.Mesh = shape.Build());
        return model;
    }
}
