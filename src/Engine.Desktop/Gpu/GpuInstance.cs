using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>One copy of a mesh as the graphics processor reads it: pose and paint.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct GpuInstance(in Matrix4x4 pose, Vector4 tint, Vector4 blend)
{
    /// <summary>The number of vectors that follow.</summary>
    public const int Vectors = 5;

    /// <summary>What makes x, y and z of the world from a place in the mesh.</summary>
    public readonly Vector4 ToX = new(pose.M11, pose.M21, pose.M31, pose.M41);

    public readonly Vector4 ToY = new(pose.M12, pose.M22, pose.M32, pose.M42);

    public readonly Vector4 ToZ = new(pose.M13, pose.M23, pose.M33, pose.M43);

    public readonly Vector4 Tint = tint;

    /// <summary>A colour, and how far the mesh has turned to it.</summary>
    public readonly Vector4 Blend = blend;
}
