/*
 * Checks how the sailor's load is drawn as a stack and how consumed goods fly to a target. The
 * constructor sets up the stack's grid, and Drawn collects the scene's one-frame meshes in a
 * Meshes list and returns their count as text. Slot positions are compared with slot 1, and the
 * flight is checked through its callback, which also has to run when the app ends early.
 */
using System.Numerics;
using Driftrow.Engine.Graphics;
using Type = ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class CarryTests : RaftFixture
{
    // The sailor's own stack is a smaller grid.
    public CarryTests()
    {
        Stack.rows = 2;
        Stack.stacks = 12;
        Stack.spacing = 0.2f;
    }

    private static InventoryDisplay Stack => Sailor.inventoryDisplay!;

    private static string Drawn()
    {
        var list = new Meshes();
        RenderScene.Current.DrawOneFrameMeshes(list, 1, -1);
        return $"{list.Places.Count}";
    }

    /// <summary>
    /// The grid has 6 columns of 12, so 72 of 100 items are drawn.
    /// </summary>
    [Theory]
    [InlineData(5, "5")]
    [InlineData(100, "72")]
    public void What_is_carried_is_seen_as_far_as_there_is_room(int amount, string seen)
    {
        Sailor.inventory!.AddResource(Type.WOOD, amount);
        App.Step();
        Assert.Equal(seen, Drawn());
        InventoryDisplay.isVisible = false;
        App.Step();
        Assert.Equal("0", Drawn());
    }

    [Fact]
    public void Slots_fill_columns_upwards_and_go_a_step_behind_in_the_end()
    {
        Sailor.Transform.Rotation = Quaternion.Identity;
        // The stack swings for a moment after a turn.
        App.Run(3);
        var first = Stack.GetObjectPositon(1);
        Vector3 Way(int slot) => Vector3.Round((Stack.GetObjectPositon(slot) - first) * 100) / 100;
        // Slot 12 is 11 steps of 0.2 above slot 1; slots 13 and 25 start the columns on either
        // side, and slot 37 starts the row behind.
        Assert.Equal(new Vector3(0, 2.2f, 0), Way(12));
        Assert.Equal(new Vector3(-0.2f, 0, 0), Way(13));
        Assert.Equal(new Vector3(0.2f, 0, 0), Way(25));
        Assert.Equal(new Vector3(0, 0, -0.2f), Way(37));
    }

    [Fact]
    public void Goods_fly_where_they_are_given_and_arrive_even_when_the_app_ends()
    {
        var bag = Sailor.inventory!;
        var target = new Vector3(8, 1, 0);
        var arrived = 0;
        bag.AddResource(Type.WOOD, 40);
        bag.ConsumeResource(Type.WOOD, 38, target, false, () => arrived++);
        App.Step(2);
        Assert.Equal(42, int.Parse(Drawn()));
        App.Run(1.2);
        Assert.Equal(0, arrived);
        // The goods land between 1.2 and 1.5 seconds after the first steps.
        App.Run(0.3);
        Assert.Equal((1, "2"), (arrived, Drawn()));

        bag.ConsumeResource(Type.WOOD, 2, target, false, () => Currencies.money.Add(10));
        App.Step(2);
        // The restart comes in mid-flight; the 10 in money show that the callback still ran and
        // its result was stored.
        Restart();
        Assert.Equal((0, 10), (Wood, Currencies.money.amount));
    }

    private sealed class Meshes : DrawList
    {
        public List<Vector3> Places { get; } = [];

        public override void Add(MeshData mesh, Material material, in Matrix4x4 world, Color tint, int part = 0) =>
            Places.Add(world.Translation);
    }
}
