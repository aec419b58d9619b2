namespace Driftrow.Engine;

/// <summary>Draws what the scenes hold. The simulation never draws; it only hands over data.</summary>
public interface IPicture
{
    /// <summary>Called after each step of the rules, so that moving things can be blended between two steps.</summary>
    void Capture();

    /// <param name="blend">How far the display is between the last two steps, from 0 to 1.</param>
    void Draw(float blend);
}

/// <summary>No picture at all, for runs without a display.</summary>
public sealed class NullPicture : IPicture
{
    public void Capture() { }

    public void Draw(float blend) { }
}
