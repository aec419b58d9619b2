using Driftrow.Widgets;
using static ResourceManager.Type;

namespace Driftrow.Content.Interface;

/// <summary>The tile textures from which the map is drawn.</summary>
internal static class MapTextures
{
    private const int Size = 96;
    private const int Planks = 4;

    private static readonly Color foam = Color.Hex(0xF2FFFF);
    private static readonly Color wood = Color.Hex(0xE3AE78);
    private static readonly Color gap = Color.Hex(0xB98255);

    /// <summary>The texture of the foam around the raft.</summary>
    public static Texture Foam() => Tile("foam", 0.3f, static _ => foam);

    public static Texture Deck() => Tile("deck", 0.12f, static uv => uv.Y * Planks % 1 < 0.08f ? gap : wood);

    public static Texture Transparent() => new(1, 1) { Name = "clear" };

    /// <summary>The texture of a tile that is for sale: a dashed outline around a coin.</summary>
    public static Texture ForSale()
    {
        var coin = Icons.Of("coin").Texture;
        return Tile(
            "for sale",
            0.12f,
            uv =>
            {
                if (SampleCentered(coin, uv, 0.6f) is { } color)
                    return color;
                var edge = MathF.Min(MathF.Min(uv.X, uv.Y), MathF.Min(1 - uv.X, 1 - uv.Y));
                return edge < 0.09f && (uv.X + uv.Y) * 5 % 1 < 0.6f ? foam : foam.WithAlpha(0);
            }
        );
    }

    /// <summary>The player's marker: a face on a white disc.</summary>
    public static Texture PlayerMarker()
    {
        var face = Icons.Of("bear").Texture;
        return Tile("you", 0.5f, uv => SampleCentered(face, uv, 0.78f) is { } color ? Color.Lerp(foam, color.WithAlpha(1), color.A) : foam);
    }

    /// <summary>The ground texture of a tile that produces a resource.</summary>
    public static Texture GroundOf(ResourceManager.Type resource)
    {
        var ground = Color.Hex(
            resource switch
            {
                WOOD or COCONUT or BANANA or MANGO or GRAPE => 0x8FD067,
                WATERMELON or CARROT or EGGPLANT or PINEAPPLE or STRAWBERRY => 0xB98058,
                FISH or BIGFISH or CRAB or OCTOPUS or LOBSTER or STARFISH or PEARL => 0x63D3E0,
                EGG or SEAGULLEGG or EAGLEEGG => 0xF3D79A,
                _ => 0xC9CFD6,
            }
        );
        return Tile($"{resource} ground", 0.12f, _ => ground);
    }

    /// <summary>
    /// Samples a texture that is scaled by <paramref name="size"/> and centred in the tile. Returns null outside the texture.
    /// </summary>
    private static Color? SampleCentered(Texture picture, Vector2 uv, float size)
    {
        var inside = (uv - new Vector2((1 - size) / 2)) / size;
        if (inside is not { X: >= 0 and < 1, Y: >= 0 and < 1 })
            return null;
        return Color.FromPacked(picture.Pixels[((int)(inside.Y * picture.Height) * picture.Width) + (int)(inside.X * picture.Width)]);
    }

    /// <summary>Creates a square texture with rounded corners.</summary>
    private static Texture Tile(string name, float radius, Func<Vector2, Color> paint)
    {
        var texture = new Texture(Size, Size) { Name = name };
        for (var i = 0; i < Size * Size; i++)
        {
            var uv = new Vector2((i % Size) + 0.5f, (i / Size) + 0.5f) / Size;
            var beyond = Vector2.Max(Vector2.Zero, Vector2.Abs(uv - new Vector2(0.5f)) - new Vector2(0.5f - radius));
            var color = paint(uv);
            texture.Pixels[i] = color.WithAlpha(color.A * Math.Clamp((radius - beyond.Length()) * Size, 0, 1)).Packed;
        }

        return texture;
    }
}
