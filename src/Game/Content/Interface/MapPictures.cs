/*
 * Paints square map textures in code, pixel by pixel. Foam, Deck, ForSale and GroundOf hand Tile a
 * name, a corner radius and a paint function; Tile calls that function for each pixel and rounds
 * the corners, while Clear skips it and returns a single pixel. Paint functions get positions as
 * fractions of the tile, between 0 and 1. Nothing is cached, so each call creates a new texture.
 */
using Driftrow.Widgets;
using static ResourceManager.Type;

namespace Driftrow.Content.Interface;

/// <summary>The small pictures that the map is made of.</summary>
internal static class MapPictures
{
    private const int Size = 96;
    private const int Planks = 4;

    private static readonly Color foam = Color.Hex(0xF2FFFF);
    private static readonly Color wood = Color.Hex(0xE3AE78);
    private static readonly Color gap = Color.Hex(0xB98255);

    /// <summary>What shows around the raft.</summary>
    public static Texture Foam() => Tile("foam", 0.3f, static _ => foam);

    /// <summary>
    /// The fraction of Y times Planks is the place within one plank, whose first 8% is the gap:
    /// 0.26 gives 0.04, a gap, and 0.30 gives 0.2, wood.
    /// </summary>
    public static Texture Deck() => Tile("deck", 0.12f, static place => place.Y * Planks % 1 < 0.08f ? gap : wood);

    public static Texture Clear() => new(1, 1) { Name = "clear" };

    /// <summary>A dashed outline with a coin in it: here a tile can be bought.</summary>
    public static Texture ForSale()
    {
        var coin = Icons.Of("coin").Texture;
        return Tile("for sale", 0.12f, place =>
        {
            var inside = (place - new Vector2(0.2f)) / 0.6f;
            // The middle of the tile, from 0.2 to 0.8, maps to 0 to 1 on the coin. The value 1 is
            // excluded because it would index one row or column too far.
            if (inside is { X: >= 0 and < 1, Y: >= 0 and < 1 }) return Color.FromPacked(coin.Pixels[((int)(inside.Y * coin.Height) * coin.Width) + (int)(inside.X * coin.Width)]);
            var edge = MathF.Min(MathF.Min(place.X, place.Y), MathF.Min(1 - place.X, 1 - place.Y));
            return edge < 0.09f && (place.X + place.Y) * 5 % 1 < 0.6f ? foam : foam.WithAlpha(0);
        });
    }

    /// <summary>The ground on which a resource is made.</summary>
    public static Texture GroundOf(ResourceManager.Type resource)
    {
        var ground = Color.Hex(resource switch
        {
            WOOD or COCONUT or BANANA or MANGO or GRAPE => 0x8FD067,
            WATERMELON or CARROT or EGGPLANT or PINEAPPLE or STRAWBERRY => 0xB98058,
            FISH or BIGFISH or CRAB or OCTOPUS or LOBSTER or STARFISH or PEARL => 0x63D3E0,
            EGG or SEAGULLEGG or EAGLEEGG => 0xF3D79A,
            _ => 0xC9CFD6,
        });
        return Tile($"{resource} ground", 0.12f, _ => ground);
    }

    /// <summary>A square with round corners.</summary>
    private static Texture Tile(string name, float radius, Func<Vector2, Color> paint)
    {
        var texture = new Texture(Size, Size) { Name = name };
        for (var i = 0; i < Size * Size; i++)
        {
            var place = new Vector2((i % Size) + 0.5f, (i / Size) + 0.5f) / Size;
            var beyond = Vector2.Max(Vector2.Zero, Vector2.Abs(place - new Vector2(0.5f)) - new Vector2(0.5f - radius));
            var color = paint(place);
            // The distance to the rounded edge, counted in pixels and clamped, fades the rim over
            // one pixel. Multiplying by color.A keeps clear paint clear.
            texture.Pixels[i] = color.WithAlpha(color.A * Math.Clamp((radius - beyond.Length()) * Size, 0, 1)).Packed;
        }

        return texture;
    }
}
