/*
 * Checks helpers that hardly depend on each other: sentence case, identifiers, module versions,
 * text direction, the object pool and the search for types by former names. xUnit makes the class
 * anew for each case, so each has its own SdkApp, which Dispose ends.
 */
using System.Numerics;
using Driftrow.Engine;
using Norvella;
using Norvella.ModuleInfo;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

public sealed class HelperTests : IDisposable
{
    private readonly SdkApp app = new();

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("  one. two.  ", "One. Two.")]
    [InlineData("a. . b", "A.. B")]
    [InlineData("hello WORLD. how ARE you", "Hello world. How are you")]
    public void Sentences_get_one_capital(string text, string expected) => Assert.Equal(expected, TextUtility.ToSentenceCase(text));

    [Fact]
    public void Identifiers_count_up_and_dont_repeat()
    {
        // The last digit runs from 0 to z and then carries: "0z" becomes "10". When all digits
        // overflow, the text grows, so "zz" becomes "000".
        Assert.Equal(["0", "10", "000"], new[] { "", "0z", "zz" }.Select(previous => SimpleGuid.NextGuid(previous)));
        Assert.Equal("00", SimpleGuid.NextGuidOfLength("abc", 2));
        // With the length limited to two, "zz" has no successor.
        Assert.Throws<InvalidOperationException>(() => SimpleGuid.NextGuid("zz", 2));
        Assert.Throws<InvalidOperationException>(() => SimpleGuid.NextGuidOfLength("zz", 2));
        Assert.Equal(100, Enumerable.Range(0, 100).Select(_ => SimpleGuid.NewGuid(12)).Distinct().Count());
    }

    /// <summary>
    /// Four numbers at most are taken, so the fifth and the suffix fall away.
    /// </summary>
    [Theory]
    [InlineData("1.2.3.4.5/beta", "1.2.3.4")]
    [InlineData("abc", "0.0.0")]
    public void A_modules_version_is_its_leading_numbers(string text, string expected) =>
        Assert.Equal(expected, new CoreModuleData { version = text }.Version.ToString());

    [Fact]
    public void Right_to_left_text_is_found()
    {
        Assert.True(TextUtility.IsAnyCharacterRightToLeft("a\u200f"));
        // This character and the emoji below both take two UTF-16 units, so the units must be
        // joined before the direction is judged.
        Assert.True(TextUtility.IsAnyCharacterRightToLeft("x\U00010800"));
        Assert.False(TextUtility.IsAnyCharacterRightToLeft("Latin \U0001F600"));
    }

    [Fact]
    public void A_pool_hands_out_what_still_lives()
    {
        var parent = new SceneObject("parent").Transform;
        parent.LocalScale = new Vector3(2);
        var pool = new TemplateObjectPool(new Template("ball", () => new SceneObject("ball")), parent, applyScale: true)
        {
            // Only one object may wait. The first released is kept and the second destroyed, and
            // releasing that one again must not count.
            MaximumInactiveElements = 1,
        };
        var first = pool.Get();
        var second = pool.Get();
        pool.Release(first);
        pool.Release(second);
        pool.Release(second);
        Assert.Equal((1, 1, false, false), (pool.Count, pool.Inactive.Count, first.ActiveSelf, second.IsAlive()));

        // Destroyed behind the pool's back, so Get must pass over it and make another.
        Scenes.DestroyNow(first);
        var third = pool.Get();
        Assert.NotSame(first, third);
        Assert.Equal((1, Vector3.One), (pool.Count, third.Transform.LocalScale));
    }

    [Fact]
    public void Types_are_found_by_their_former_names()
    {
        ReflectionUtility.UseTypes(typeof(Moved), typeof(Pair<>));
        Assert.Equal(typeof(Moved), ReflectionUtility.GetTypeIncludingFormerNames("Old.Moved, Old"));
        Assert.Equal(typeof(Moved[]), ReflectionUtility.GetTypeIncludingFormerNames("Old.Moved[], Old, Version=1.0.0.0, Culture=neutral"));
        // The generic type and its argument are each resolved by a former name.
        Assert.Equal(typeof(Pair<Moved>), ReflectionUtility.GetTypeIncludingFormerNames("Old.Pair`1[[Old.Moved, Old]], Old"));
        Assert.Null(ReflectionUtility.GetTypeIncludingFormerNames("Old.Unknown, Old"));
    }

    [FormerlyKnownAs("Old.Moved, Old")]
    public sealed class Moved;

    [FormerlyKnownAs("Old.Pair, Old")]
    public sealed class Pair<T>;
}
