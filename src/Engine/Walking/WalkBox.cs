using System.Numerics;

namespace Driftrow.Engine.Walking;

/// <summary>A flat piece of ground to walk on.</summary>
/// <param name="LocalToWorld">The transform of the box's centre, such as a tile's <see cref="Transform.LocalToWorld"/>.</param>
/// <param name="Size">The size in local space, such as 4 by 0 by 4.</param>
public readonly record struct WalkBox(Matrix4x4 LocalToWorld, Vector3 Size);
