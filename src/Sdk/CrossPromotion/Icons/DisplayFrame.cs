using Driftrow.Engine.Graphics;

namespace Norvella.CrossPromo;

/// <summary>One frame of an animated icon.</summary>
public sealed record DisplayFrame(int delayInMilliseconds, Texture texture);
