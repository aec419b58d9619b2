/*
 * Checks how worn skins change the sailor's models, material and modifiers. The constructor
 * registers one character with four skins at a CharacterManager, and Wear raises
 * ShopManager.onChangeSkin for one of them and steps a frame. The tests then read the result from
 * the sailor's child objects, its modifiers and the income modifier. The skin list is shared with
 * the manager, so a test can lock, retarget or reorder skins in place.
 */
using Driftrow.Content.Models.Animals;
using Driftrow.Content.World;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using static CharacterManager;

namespace Driftrow.Tests.Island;

public sealed class SkinTests : RaftFixture
{
    private readonly CharacterSkin wardrobe;
    /// <summary>
    /// The order matters: tests address Hat as index 0 and Suit as index 2. Two skins share the
    /// type HAT so that one hat can replace another.
    /// </summary>
    private readonly Character sailor = new()
    {
        skins =
        [
            Make("Hat", Skin.TYPE.HAT),
            Make("Cap", Skin.TYPE.HAT, Skin.SpecialAbility.HARVEST_SPEED_BOOST, 0.2f),
            Make("Suit", Skin.TYPE.MODEL_SWAP, Skin.SpecialAbility.SPEED_BOOST, 0.15f),
            Make("Paint", Skin.TYPE.MATERIAL, Skin.SpecialAbility.INCOME_BOOST, 0.1f),
        ],
    };

    /// <summary>
    /// Hats are attached directly to the sailor's transform, which is where Count looks for them.
    /// </summary>
    public SkinTests()
    {
        wardrobe = Sailor.Get<CharacterSkin>()!;
        wardrobe.skinTypeSetup.Add(new() { type = Skin.TYPE.HAT, targetLocation = Sailor.Transform });
        new SceneObject("Characters").Add<CharacterManager>(m => m.characters = [sailor]);
    }

    /// <summary>
    /// The id also names the model's object and the material, so a test can recognise both by name.
    /// </summary>
    private static Skin Make(string id, Skin.TYPE type, Skin.SpecialAbility ability = Skin.SpecialAbility.NONE, float amount = 0) =>
        new()
        {
            ID = id,
            type = type,
            specialAbility = ability,
            modifierAmount = amount,
            model = new Template(id, () => new SceneObject(id)),
            material = new Material { Name = id },
        };

    /// <summary>
    /// The id must be one of the four, since Find returns null for others. The step gives the
    /// change a frame to take effect before anything is asserted.
    /// </summary>
    private void Wear(string id)
    {
        ShopManager.onChangeSkin.Invoke(sailor.skins.Find(skin => skin.ID == id)!);
        App.Step();
    }

    private static int Count(string name) => Sailor.Transform.Children.ToArray().Count(child => child.Object.Name == name);

    [Fact]
    public void Each_skin_takes_the_place_of_the_last_with_all_it_can_do()
    {
        Wear("Hat");
        Wear("Cap");
        Assert.Equal((0, 1, 1.2f), (Count("Hat"), Count("Cap"), Sailor.harvestSpeedModifier));
        Wear("Suit");
        // Wearing the suit twice must leave one model and a boost of 1 + 0.15, not 1.3.
        Wear("Suit");
        Assert.Equal((0, 1, 1f, 1.15f), (Count("Cap"), Count("Suit"), Sailor.harvestSpeedModifier, Sailor.speedBoost));
        Assert.False(wardrobe.defaultModel.Object.ActiveSelf);
        Wear("Paint");
        var body = wardrobe.defaultModel.Object.GetInChildren<MeshRenderer>()!;
        Assert.Equal((0, true, "Paint"), (Count("Suit"), wardrobe.defaultModel.Object.ActiveSelf, body.Material.Name));
        Assert.Equal((1f, 1.1f), (Sailor.speedBoost, ResourceManager.skinIncomeModifier));
        Wear("Hat");
        Assert.Equal(("", 1f), (body.Material.Name, ResourceManager.skinIncomeModifier));
    }

    [Fact]
    public void Who_changes_at_work_goes_on_working()
    {
        sailor.skins[2].model = WorkerModel.Of(AnimalCatalog.Sailor);
        Sailor.Teleport(ProductionBuilding.objects[0].Transform.Position + new System.Numerics.Vector3(-1.2f, 0, 0));
        Assert.True(App.RunUntil(static () => Wood > 0, 15));
        Wear("Suit");
        App.Run(5);
        // Wood gathered before the change counts too. The lower bound needs several more hits
        // after it, and the upper bound catches hits that count double.
        Assert.InRange(Wood, 4, 10);
    }

    [Fact]
    public void What_is_locked_or_for_others_is_not_worn()
    {
        sailor.skins[0].value = 100;
        Wear("Hat");
        sailor.skins[0].UnlockSkin();
        sailor.skins[0].character = Characters.PIG;
        Wear("Hat");
        // One count covers both refusals, the locked hat and the one that belongs to the pig.
        Assert.Equal(0, Count("Hat"));
        sailor.skins[0].character = Characters.PLAYER;
        Wear("Hat");
        Assert.Equal(1, Count("Hat"));
    }

    [Fact]
    public void Skins_are_put_in_order_only_when_all_are_named()
    {
        // Boots matches no skin, so the list must stay as it was, with Hat first.
        sailor.skinsUnlockOrder = ["Paint", "Cap", "Hat", "Boots"];
        CharacterManager.instance!.OrderLists();
        Assert.Equal("Hat", sailor.skins[0].ID);
        sailor.skinsUnlockOrder[3] = "Suit";
        CharacterManager.instance.OrderLists();
        Assert.Equal(["Paint", "Cap", "Hat", "Suit"], sailor.skins.Select(static skin => skin.ID));
        Assert.Equal("Paint", sailor.activeSkin!.ID);
    }
}
