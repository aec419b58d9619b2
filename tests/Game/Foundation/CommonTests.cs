/*
 * Checks small engine helpers: a path through points, random picks and shuffles on lists, shared
 * flag bits, and a transform that returns to its saved place. One headless app is made for each
 * test and disposed after it, and the scene objects of a test are created while that app exists.
 * The path tests build their component through the Path helper, which turns plain vectors into
 * point objects.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class CommonTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(15, 10, 5, 0, 1)]
    [InlineData(25, 10, 10, 0, 1)]
    [InlineData(-3, 0, 0, 1, 0)]
    [InlineData(10, 10, 0, 1, 0)]
    public void A_path_tells_place_and_heading(float distance, float x, float z, float headingX, float headingZ)
    {
        // An L of two legs, 10 along X and then 10 along Z. Distance 15 lies 5 into the second
        // leg, 25 stops at the end and -3 at the start. Exactly 10 still has the heading of the
        // first leg.
        var path = Path(Vector3.Zero, new Vector3(10, 0, 0), new Vector3(10, 0, 10));

        Assert.Equal(20, path.totalLength);
        Assert.Equal((new Vector3(x, 0, z), new Vector3(headingX, 0, headingZ)), path.GetPositionAndDirection(distance));
    }

    [Fact]
    public void A_path_of_one_point_stays_there() => Assert.Equal(Vector3.One, Path(Vector3.One).GetPosition(5));

    [Fact]
    public void Random_picks_reach_every_element_and_a_shuffle_loses_none()
    {
        int[] items = [1, 2, 3, 4];
        var list = items.ToList();
        // With 200 draws from four elements, the chance that one is never picked is about 4 ×
        // 0.75^200, far too small to make the test flicker.
        Assert.Equal(items, Enumerable.Range(0, 200).Select(_ => list.RandomItem()).Distinct().Order());
        var firsts = new HashSet<int>();
        for (var i = 0; i < 200; i++)
        {
            list.Shuffle();
            firsts.Add(list[0]);
            Assert.Equal(items, list.Order());
        }

        Assert.Equal(4, firsts.Count);
        var taken = list.RemoveRandomItem();
        Assert.Equal(items.Where(item => item != taken), list.Order());
        Assert.Null(new List<string>().RandomItem());
    }

    [Fact]
    public void Flags_count_when_any_bit_is_shared()
    {
        // 5 is 101 and 6 is 110 in bits, so they share the 4. 2 is 010 and shares nothing with 5,
        // and a value of 0 has no bit to share.
        Assert.True(EnumHelper.HasFlag((DayOfWeek)5, (DayOfWeek)6));
        Assert.False(EnumHelper.HasFlag((DayOfWeek)5, (DayOfWeek)2));
        Assert.False(EnumHelper.HasFlag((DayOfWeek)5, default));
    }

    [Fact]
    public void An_object_returns_to_its_saved_place()
    {
        var home = new SceneObject("home").Transform;
        var item = new SceneObject("item", home).Transform;
        item.LocalPosition = Vector3.UnitX;
        item.Object.Add<SimpleTransformReset>();
        // The frames run while the item is still at home, before its parent and position change.
        app.Step(2);
        item.SetParent(new SceneObject("elsewhere").Transform);
        item.Position = new Vector3(5, 5, 5);
        SimpleTransformReset.ResetAllTransforms();

        Assert.Equal((home, Vector3.UnitX), (item.Parent, item.LocalPosition));
    }

    private static SimpleVectorPath Path(params Vector3[] points) =>
        new SceneObject("path").Add<SimpleVectorPath>(path =>
        {
            foreach (var point in points)
                path.points.Add(new SceneObject("point").Transform);
            for (var i = 0; i < points.Length; i++)
                path.points[i].Position = points[i];
        });
}
