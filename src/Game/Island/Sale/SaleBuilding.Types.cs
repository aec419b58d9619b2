public sealed partial class SaleBuilding
{
    public enum ShopColors
    {
        RED = 0,
        BLUE = 1,
        PURPLE = 2,
        PINK = 3,
    }

    public enum SaleBoardPositions
    {
        LEFT = 0,
        RIGHT = 1,
    }

    /// <summary>A board of prices, with a tag for each resource.</summary>
    public sealed class saleBlackBoards
    {
        /// <summary>
        /// Built once under layoutGroup for each accepted resource, with that resource's icon set
        /// during the build.
        /// </summary>
        public Template item = null!;
        public Transform layoutGroup = null!;
    }

    public sealed class ShopColorData
    {
        /// <summary>
        /// The first entry that matches the hut's shopcolor is used; without one the meshes keep
        /// their materials.
        /// </summary>
        public ShopColors shopColor;
        public Material shopMaterial = null!;
        public Material characterMaterial = null!;
        public Material shopMaterialMetal = null!;
    }
}
