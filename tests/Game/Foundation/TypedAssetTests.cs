/*
 * Checks references that name an entry of a database by its text id, and amounts counted in such
 * entries. The database is a component in the scene, so tests add one with a list of their own and
 * the references look it up there. Quantity builds an amount of "wood" unless told otherwise.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using QVN.Core;

namespace Driftrow.Tests.Foundation;

public sealed class TypedAssetTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_reference_finds_its_entry_as_soon_as_there_is_one()
    {
        var reference = new AdVariantReference("RV_Offline");
        Assert.Null(reference.data);
        var database = new SceneObject("ads");
        database.SetActive(false);
        var entry = new AdVariant { type = "RV_Offline" };
        // An inactive database is searched too, and of two entries with the same id the first
        // wins. The earlier null wasn't remembered, so the same reference now finds its entry.
        database.Add<AdVariantDatabase>().list = [new AdVariant { type = "other" }, entry, new AdVariant { type = "RV_Offline" }];

        Assert.Same(entry, reference.data);
        Assert.Null(new AdVariantReference("").data);
        // An instance is a copy, so changing it leaves the listed entry as it was.
        var copy = AdVariantDatabase.CreateInstance("RV_Offline")!;
        copy.type = "changed";
        Assert.Equal("RV_Offline", entry.type);
        Assert.Null(AdVariantDatabase.CreateInstance("unknown"));
    }

    [Fact]
    public void References_equal_texts_and_each_other_by_id()
    {
        AdVariantReference? none = null;
        var unset = new AdVariantReference();

        // A reference without an id equals the text "NONE", in that exact case, yet differs from a
        // null reference.
        Assert.True(unset == "NONE" && "NONE" == unset && unset == new AdVariantReference("NONE"));
        Assert.True(unset != "none" && unset != none && none == (string?)null);
        Assert.Equal(unset.GetHashCode(), new AdVariantReference("NONE").GetHashCode());
    }

    /// <summary>
    /// Fractions round up, so 2.1 adds 3 and -2.5 takes 2. Without overflow the amount stops at the
    /// cap or at zero: 8 plus 5 under a cap of 10 ends at 10 and returns 2, the size of the real
    /// change. Caps of 0 and -1 set no upper limit.
    /// </summary>
    [Theory]
    [InlineData(8, 10, 5, false, 10, 2)]
    [InlineData(8, 10, 5, true, 13, 5)]
    [InlineData(3, -1, -5, false, 0, 3)]
    [InlineData(3, -1, -5, true, -2, 5)]
    [InlineData(0, 0, 2.1, false, 3, 3)]
    [InlineData(5, -1, -2.5, false, 3, 2)]
    public void Amounts_move_in_whole_units_within_their_bounds(
        double before,
        double cap,
        double change,
        bool allowOverflow,
        double after,
        double kept
    )
    {
        var quantity = Quantity(before);
        quantity.SetMaxAmount(cap);

        Assert.Equal((kept, after), (quantity.Add(change, allowOverflow), quantity.amount));
    }

    [Fact]
    public void Only_amounts_of_the_same_entry_are_added_and_read_back()
    {
        new SceneObject("ads").Add<AdVariantDatabase>().list = [new AdVariant { type = "wood" }, new AdVariant { type = "fish" }];
        var wood = Quantity(12);
        Assert.Equal(0, wood.Add(Quantity(5, "fish")));
        Assert.Equal(5, wood.Add(Quantity(5)));
        Assert.Equal("""{"wood":17}""", wood.SerializeJSON().ToString());
        var other = Quantity(1);
        other.DeserializeJSON(Quantity(3, "fish").SerializeJSON());
        Assert.Equal(1, other.amount);
        // Reading replaces the amount, so 1 becomes 17 and not 18; the fish record above had no
        // entry for wood.
        other.DeserializeJSON(wood.SerializeJSON());
        Assert.Equal(17, other.amount);
    }

    private static BaseScriptableTypeQuantity<AdVariantReference, AdVariant> Quantity(double amount, string type = "wood") =>
        new(new AdVariantReference(type), amount);
}
