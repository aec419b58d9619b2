namespace Driftrow.Content.World;

/// <summary>Fades a house, a tree or a tall decoration while it hides the camera's target, which is usually the player.</summary>
internal sealed class OcclusionFade : Component
{
    private const float MaxFade = 0.62f;
    private const float FadeSpeed = 4;

    /// <summary>The factor on <see cref="Depth"/> in close-ups, where the camera looks down less steeply.</summary>
    private const float CloseUpDepth = 1.8f;

    private readonly List<Material> materials = [];
    private float fade;

    /// <summary>Half the width of the area that the object hides.</summary>
    public float HalfWidth { get; set; } = 2;

    /// <summary>The depth of that area behind the object's origin; larger for tall objects.</summary>
    public float Depth { get; set; } = 3.2f;

    private bool HidesTarget =>
        CameraFollow.instance?.target.OrNull() is { } target
        && Hides(target.Position, BorrowedCamera.IsTaken ? Depth * CloseUpDepth : Depth);

    public bool Hides(Vector3 position) => Hides(position, Depth);

    protected override void OnFrame()
    {
        // In a close-up, even a faded house would block the view, so hide it completely.
        var targetFade =
            !HidesTarget ? 0
            : BorrowedCamera.IsTaken ? 1
            : MaxFade;
        if (fade == targetFade)
            return;
        if (fade == 0)
        {
            materials.Clear();
            // Fruit may grow during the fade.
            foreach (var part in GetAllInChildren<MeshRenderer>(includeInactive: true))
                materials.AddRange(part.Materials);
        }

        var step = FadeSpeed * Clock.Delta;
        fade = Math.Clamp(targetFade, fade - step, fade + step);
        foreach (var material in materials)
            material.SetFloat(Material.Clip, fade);
    }

    private bool Hides(Vector3 position, float depth)
    {
        var offset = position - Transform.Position;
        return MathF.Abs(offset.X) < HalfWidth && offset.Z > 0 && offset.Z < depth;
    }
}
