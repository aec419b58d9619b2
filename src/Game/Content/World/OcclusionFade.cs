namespace Driftrow.Content.World;

/// <summary>Lets a house fade while the player is hidden behind it.</summary>
internal sealed class OcclusionFade : Component
{
    private const float MostFaded = 0.62f;
    private const float FadesPerSecond = 4;

    /// <summary>So far aside of the house's middle the camera can't see the player.</summary>
    private const float Width = 2;

    private readonly List<Material> paints = [];
    private float faded;

    /// <summary>The same for how far behind the middle; more for high roofs.</summary>
    public float Depth { get; set; } = 3.2f;

    private bool HidesPlayer
    {
        get
        {
            if (Player.instance is not { } player) return false;
            var way = player.Transform.Position - Transform.Position;
            return MathF.Abs(way.X) < Width && way.Z > 0 && way.Z < Depth;
        }
    }

    protected override void OnFrame()
    {
        // Right before the lens even a faded house is too much.
        var wanted = !HidesPlayer ? 0 : BorrowedCamera.IsTaken ? 1 : MostFaded;
        if (faded == wanted) return;
        if (faded == 0)
        {
            paints.Clear();
            foreach (var part in GetAllInChildren<MeshRenderer>()) paints.AddRange(part.Materials);
        }

        var step = FadesPerSecond * Clock.Delta;
        faded = Math.Clamp(wanted, faded - step, faded + step);
        foreach (var paint in paints) paint.SetFloat(Material.Clip, faded);
    }
}
