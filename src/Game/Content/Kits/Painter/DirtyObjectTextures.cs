/*
 * Computes the colour, normal and metal maps of a painting, a mosaic and a medal, pixel by pixel
 * through ProceduralTexture.Of. Each pixel function blends shapes by signed distance: a distance
 * from the edge times Size is a distance in pixels, so the blend takes about one pixel. Such
 * factors run far outside 0 to 1 and rely on Color.Lerp to limit them. The maps of one object
 * repeat the same icon, icon size and radii, so a change to a colour map must also be made in its
 * normal and metal maps.
 */
using Driftrow.Content.Models;
using Driftrow.Widgets;
using static Driftrow.Content.Kits.ProceduralTexture;

namespace Driftrow.Content.Kits.Painter;

/// <summary>The clean and dirty textures of the objects in the painter's demo scene.</summary>
internal static class DirtyObjectTextures
{
    private const int Size = 256;
    private const int MosaicTiles = 5;

    private static readonly Vector2 middle = new(0.5f);

    public static Texture Painting()
    {
        var island = Icons.Of("island").Texture;
        return Of(
            Size,
            at =>
            {
                // The sky reaches its lower colour at Y = 2/3, just above the waterline at 0.68.
                var color = Color.Lerp(Color.Hex(0x4FB4E0), Color.Hex(0xFFD9A0), at.Y * 1.5f);
                color = Color.Lerp(color, Color.Hex(0xFFE066), (0.13f - Vector2.Distance(at, new Vector2(0.8f, 0.24f))) * Size);
                // Positive below a waterline that ripples by 0.01, with about six waves across the
                // picture (38 / 2π).
                var depth = at.Y - 0.68f + (0.01f * MathF.Sin(at.X * 38));
                return OverlayIcon(Color.Lerp(color, Color.Lerp(Palette.Aqua, Palette.Blue, depth * 3), depth * Size), island, at, 0.8f);
            }
        );
    }

    public static Texture Mosaic()
    {
        var starfish = Icons.Of("starfish").Texture;
        Color[] glazes = [Palette.Aqua, Palette.Teal, Color.Hex(0x7FD6D0), Palette.Blue];
        return Of(
            Size,
            at =>
            {
                // Hash can return exactly 1, so 3.99 keeps the index at 3 or lower; a factor of 4
                // would run past the four glazes.
                var glaze = glazes[(int)(Hash((int)(at.X * MosaicTiles), (int)(at.Y * MosaicTiles)) * 3.99f)];
                // The joint colour holds up to 0.03 tiles from the joint, and the glaze is
                // complete at about 0.047 (0.03 + 1/60).
                return OverlayIcon(Color.Lerp(Palette.Cream, glaze, (TileInset(at) - 0.03f) * 60), starfish, at, 0.72f);
            }
        );
    }

    public static Texture MosaicNormals()
    {
        var starfish = Icons.Of("starfish").Texture;
        // The higher of two shapes wins. Tiles rise to 0.6 within 1/7 tile of the joint and stay
        // flat, while the starfish slopes from 2.4 at the centre to 0.96 at a distance of 0.36.
        return Normals(at =>
            MathF.Max(
                MathF.Min(1, TileInset(at) * 7) * 0.6f,
                SampleIcon(starfish, at, 0.72f).A * (2.4f - (4 * Vector2.Distance(at, middle)))
            )
        );
    }

    public static Texture Medal()
    {
        var crown = Icons.Of("crown").Texture;
        return Of(
            Size,
            at =>
                OverlayIcon(
                    Color.Lerp(Color.Hex(0x2F6FB0), Color.Hex(0xE8AE30), (Vector2.Distance(at, middle) - 0.36f) * Size),
                    crown,
                    at,
                    0.56f
                )
        );
    }

    public static Texture MedalNormals()
    {
        var crown = Icons.Of("crown").Texture;
        return Normals(at =>
        {
            // Runs from 0 at the inner edge of the rim to 1 at the texture's edge, so the sine
            // below peaks halfway, at a distance of 0.43.
            var rim = Math.Clamp((Vector2.Distance(at, middle) - 0.36f) / 0.14f, 0, 1);
            // Twenty bumps around the rim. The factor must be a whole number, or the pattern would
            // break where Atan2 jumps from π to -π.
            var beads = 0.5f + (0.5f * MathF.Cos(MathF.Atan2(at.X - 0.5f, at.Y - 0.5f) * 20));
            return SampleIcon(crown, at, 0.56f).A + (MathF.Sin(rim * MathF.PI) * (1.6f + (0.6f * beads)));
        });
    }

    /// <summary>The medal's metallic map: rim and crown are metal, the area between them is not.</summary>
    public static Texture MedalMetal()
    {
        var crown = Icons.Of("crown").Texture;
        // The maximum joins crown and rim into one white area on black.
        return Of(
            Size / 2,
            at =>
                Color.Lerp(
                    Color.Black,
                    Color.White,
                    MathF.Max(SampleIcon(crown, at, 0.56f).A, (Vector2.Distance(at, middle) - 0.36f) * Size)
                )
        );
    }

    /// <summary>Covers a clean texture with mud and algae, through which it shows faintly.</summary>
    public static Texture Dirty(Texture clean, int seed) =>
        Of(
            Size / 2,
            at =>
            {
                // Shifts the noise field so that different seeds give different stains.
                var point = at + new Vector2(seed * 3);
                var mud = Color.Lerp(Color.Hex(0x5E4A35), Color.Hex(0x86694A), (Noise(point * 7) * 0.7f) + (Noise(point * 26) * 0.3f));
                // The weights add up to 1, which keeps the sum within 0 to 1. Algae starts above
                // 0.56 and covers fully at about 0.605. The offset of 40 keeps its pattern apart
                // from the mud's.
                var algae = (Noise((point * 4) + new Vector2(40)) * 0.75f) + (Noise(point * 17) * 0.25f);
                return Color.Lerp(Color.Lerp(mud, Sample(clean, at), 0.13f), Color.Hex(0x5C7F3C), (algae - 0.56f) * 22);
            }
        );

    /// <summary>
    /// Scales the icon about the centre. With size 0.8, the point 0.1 maps to 0 and 0.9 to 1;
    /// beyond that Sample returns transparent.
    /// </summary>
    private static Color SampleIcon(Texture icon, Vector2 at, float size) => Sample(icon, ((at - middle) / size) + middle);

    private static Color OverlayIcon(Color ground, Texture icon, Vector2 at, float size)
    {
        var color = SampleIcon(icon, at, size);
        // The icon's alpha serves as the blend weight, so it is set to 1 in the colour to keep an
        // opaque ground opaque.
        return Color.Lerp(ground, color.WithAlpha(1), color.A);
    }

    /// <summary>The distance to the nearest joint of the mosaic, in tiles.</summary>
    private static float TileInset(Vector2 at)
    {
        // With five tiles, X = 0.3 gives 1.5, thus 0.5 within its tile and an inset of 0.5; X =
        // 0.2 lies on a joint and gives 0.
        var inTile = Vector2.Abs(new Vector2(at.X * MosaicTiles % 1, at.Y * MosaicTiles % 1) - middle);
        return 0.5f - MathF.Max(inTile.X, inTile.Y);
    }

    /// <summary>
    /// Takes the slope from the heights on both sides of each pixel, so heightAt runs four times
    /// per pixel and must accept points slightly outside 0 to 1. A larger Z than 1.1 would flatten
    /// the relief. Level ground gives (0, 0, 1), stored as (0.5, 0.5, 1).
    /// </summary>
    private static Texture Normals(Func<Vector2, float> heightAt) =>
        Of(
            Size / 2,
            at =>
            {
                Vector2 across = new(0.012f, 0),
                    down = new(0, 0.012f);
                var normal = Vector3.Normalize(
                    new Vector3(heightAt(at - across) - heightAt(at + across), heightAt(at - down) - heightAt(at + down), 1.1f)
                );
                return new Color((normal.X + 1) / 2, (normal.Y + 1) / 2, (normal.Z + 1) / 2);
            }
        );
}
