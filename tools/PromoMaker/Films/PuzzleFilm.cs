/*
 * Plays a fixed puzzle move on a tilted board. AddPearl works out in advance where each pearl of
 * rows goes, whether it is swapped, slides down or bursts, and registers one track for the whole
 * journey. No game logic runs, so the digits in rows, the conditions in AddPearl and the times
 * must agree. The board has to be placed and tilted before pearls are added, since their bursts
 * use its transform.
 */
using Driftrow.Content.Scenes;

namespace Driftrow.PromoMaker.Films;

/// <summary>Two pearls are swapped on a board, a row of three bursts, and the pearls that slide down form a row of five.</summary>
internal sealed class PuzzleFilm : Film
{
    private const float SwapTime = 0.4f;
    private const float FirstMatchTime = 1.3f;
    private const float SlideTime = 1.8f;
    private const float SecondMatchTime = 3.2f;
    private const float CellSize = 0.95f;

    /// <summary>Colour indices by row, the lowest first. The last row starts hidden above the board and fills the gap.</summary>
    private static readonly string[] rows = ["20342", "43004", "13241", "41113", "30423", " 342 "];

    private readonly Transform board;

    public PuzzleFilm()
    {
        Sea.Water();
        AddGround(Tiles.Stone, 2, 2, new Vector3(0, 0, -0.5f));
        foreach (var (x, z, radius) in new[] { (-4f, 6f, 2.4f), (0.5f, 7f, 3.2f), (4.6f, 5.6f, 2f) })
            Sea.Rock(x, z, radius);
        board = AddProp(Board, new Vector3(0.7f, 2.1f, 0.6f));
        board.LocalAngles = new Vector3(-50, 0, 0);
        AddAnimal("SeaOtter", new Vector3(-2.35f, 0, -1.7f), 160, AnimalStates.Idle, FirstMatchTime);
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < 5; column++)
                AddPearl(column, row);
        }

        AnimateCamera(static _ => new Vector3(0, 1.6f, 0), static _ => new Vector3(0, 5.4f, -8.8f));
    }

    /// <summary>
    /// Centres five cells on the board, from -1.9 to 1.9. Fractions give points between cells, and
    /// row 5 lies beyond the edge.
    /// </summary>
    private static Vector3 CellPosition(float column, float row) => new((column - 2) * CellSize, 0.4f, (row - 2) * CellSize);

    private static void Board(MeshBuilder mesh)
    {
        mesh.Slab(new Vector3(0, -0.4f, 0), new Vector3(5.3f, 0.4f, 5.3f), Palette.Gold, 0.12f);
        // A row has an odd number of cells, so the parity of i alone makes a chequered pattern.
        for (var i = 0; i < 25; i++)
            mesh.Slab(
                CellPosition(i % 5, i / 5) with
                {
                    Y = 0,
                },
                new Vector3(0.92f, 0.06f, 0.92f),
                Color.Hex(i % 2 == 0 ? 0x4B3390 : 0x5B42A6),
                0.02f
            );
    }

    private void AddPearl(int column, int row)
    {
        if (rows[row][column] == ' ')
            return;
        var color = Colors[rows[row][column] - '0'];
        var pearl = AddProp(mesh => Sphere(mesh, color, 0.39f), Vector3.Zero, parent: board);
        // Swaps the two lowest pearls of column 1. Row 1 changes from 43004 to 40004, which makes
        // the three in columns 1 to 3.
        var swappedRow = column == 1 && row is 1 or 0 ? 1 - row : row;
        // The pearls above that gap drop one row. Row 3 brings 111 down between the outer 1s of
        // row 2, which makes 11111.
        var slides = column is >= 1 and <= 3 && swappedRow > 1;
        var finalRow = slides ? swappedRow - 1 : swappedRow;
        // The five burst from left to right, 0.06 s apart. Pearls that stay get MaxValue, for
        // which the swell below stays at 0.
        var burstsAt =
            column is >= 1 and <= 3 && swappedRow == 1 ? FirstMatchTime
            : finalRow == 2 ? SecondMatchTime + (0.06f * column)
            : float.MaxValue;
        Animate(time =>
        {
            var swap = SmoothStep(time, SwapTime, 0.5f);
            // The overshoot of EaseOutBack makes a sliding pearl dip past its cell and settle
            // back.
            pearl.LocalPosition =
                CellPosition(column, float.Lerp(row, swappedRow, swap) - (slides ? EaseOutBack(time, SlideTime, 0.5f) : 0))
                + new Vector3(0, swappedRow > row ? 0.7f * MathF.Sin(swap * MathF.PI) : 0, 0);
            var swell = 1 + (0.3f * SmoothStep(time, burstsAt - 0.35f, 0.35f));
            // The extra row stays hidden until the slide begins.
            SetScale(pearl, time >= burstsAt ? 0 : swell * (row == 5 ? EaseOutBack(time, SlideTime) : 1));
        });
        if (burstsAt < float.MaxValue)
            AddBurst(
                board.TransformPoint(CellPosition(column, finalRow)),
                burstsAt,
                count: 8,
                speed: 3.4f,
                (mesh, _) => Sphere(mesh, color, 0.13f),
                duration: 0.9f
            );
    }

    private static void Sphere(MeshBuilder mesh, Color color, float radius)
    {
        mesh.Emission = 0.7f;
        mesh.Smooth = true;
        mesh.Ball(Vector3.Zero, radius, color, 4);
    }
}
