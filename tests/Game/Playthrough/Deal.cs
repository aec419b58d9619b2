using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Playthrough;

/// <summary>Something that a menu offers.</summary>
/// <param name="Button">What to press for it.</param>
/// <param name="Price">As it is written there.</param>
/// <param name="Verdict">What the player thinks of it.</param>
internal sealed record Deal(Button Button, double Price, Verdict Verdict)
{
    public bool CanBeHad => Button.IsUsable;
}

internal enum Verdict
{
    Dear,
    Fair,

    /// <summary>So good that one would save for it.</summary>
    Bargain,
}
