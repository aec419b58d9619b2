/*
 * Extends the track builder with coins and with queries by z position, which TrackRunner uses
 * while it runs. The base class fills builtTrack; the lookups here rely on its pieces being in
 * order of rising z, with the oldest at index 0. Coins are children of their piece, so they
 * disappear with it, and the Coins list has to be cleaned up afterwards.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models;

namespace Driftrow.Content.Kits.Track;

/// <summary>Chooses the middle pieces at random, and lays a row of coins on each.</summary>
internal sealed class BoardwalkBuilder : SimpleTrackBuilder
{
    private const int CoinsPerPiece = 4;

    /// <summary>The coins that have not been collected yet.</summary>
    public List<Transform> Coins { get; } = [];

    public override Template SelectSegment(SegmentPosition position, int index) =>
        position switch
        {
            SegmentPosition.START => TrackPieces.Start,
            SegmentPosition.END => TrackPieces.End,
            _ => Chance.Pick(segments),
        };

    public override void OnBuiltMiddleSegment(SimpleTrackSegment segment)
    {
        // Drawn once per piece, not per coin, so that the coins form a straight row beside the
        // centre line.
        var lane = new Vector3(Chance.Between(-1, 1) * 1.3f, 0.4f, 0);
        for (var i = 0; i < CoinsPerPiece; i++)
        {
            // The coins stand at 2/7 to 5/7 of the way to the exit, which keeps them clear of the
            // joints: z 3.4 to 8.6 on a piece of length 12.
            var coin = Props.Model(
                "Coin",
                UprightCoin,
                segment.Transform,
                (segment.endPoint.LocalPosition * (i + 2) / (CoinsPerPiece + 3)) + lane
            );
            coin.Add<SpinAndBob>(static spin =>
            {
                spin.Speed = 160;
                spin.BobHeight = 0.1f;
            });
            Coins.Add(coin.Transform);
        }
    }

    /// <summary>Returns the x position of the track's centre line at a z position.</summary>
    public float CenterAt(float z)
    {
        // A z before the first piece falls back to that piece, and the clamp then gives its entry
        // x. The track must not be empty. Halfway along a piece that goes from x 0 to -3.5, the
        // result is -1.75.
        var segment = (builtTrack.FindLast(piece => piece.Transform.Position.Z <= z) ?? builtTrack[0]).Get<SimpleTrackSegment>()!;
        var entry = segment.startPoint.Position;
        var exit = segment.endPoint.Position;
        return float.Lerp(entry.X, exit.X, Math.Clamp((z - entry.Z) / (exit.Z - entry.Z), 0, 1));
    }

    /// <summary>Destroys the pieces that begin before a z position.</summary>
    public void RemoveBefore(float z)
    {
        // One piece is kept in any case, because CenterAt needs at least one.
        while (builtTrack.Count > 1 && builtTrack[0].Transform.Position.Z < z)
        {
            Engine.Scenes.Destroy(builtTrack[0]);
            builtTrack.RemoveAt(0);
        }

        Coins.RemoveAll(static coin => !coin.IsAlive());
    }

    public override void ClearTrack()
    {
        base.ClearTrack();
        Coins.Clear();
    }

    private static void UprightCoin(MeshBuilder mesh)
    {
        mesh.Emission = 0.15f;
        using var upright = mesh.At(new Vector3(0, 0.3f, 0), new Vector3(90, 0, 0));
        mesh.Frustum(new Vector3(0, -0.05f, 0), bottomRadius: 0.4f, topRadius: 0.4f, height: 0.1f, Palette.Gold, sides: 14);
        mesh.Ring(Vector3.Zero, radius: 0.4f, thickness: 0.1f, static _ => Palette.Orange, parts: 14, sides: 5);
    }
}
