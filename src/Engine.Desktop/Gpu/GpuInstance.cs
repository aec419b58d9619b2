using System.Numerics;
using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>The per-instance vertex data of a mesh: world matrix and colours.</summary>
[StructLayout(LayoutKind.Sequential)]
internal readonly struct GpuInstance(in Matrix4x4 pose, Vector4 tint, Vector4 blend)
{
    /// <summary>The number of Vector4 fields in this struct.</summary>
    public const int VectorCount = 5;

    /// <summary>The first of three matrix columns that transform a mesh position to world x, y and z.</summary>
    public readonly Vector4 ToX = new(pose.M11, pose.M21, pose.M31, pose.M41);

    public readonly Vector4 ToY = new(pose.M12, pose.M22, pose.M32, pose.M42);

    public readonly Vector4 ToZ = new(pose.M13, pose.M23, pose.M33, pose.M43);

    public readonly Vector4 Tint = tint;

    /// <summary>The colour to blend towards (xyz) and the blend amount (w).</summary>
    public readonly Vector4 Blend = blend;
}
