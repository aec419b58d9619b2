namespace Driftrow.Engine.Ui;

/// <summary>The kinds differ in how the display fills them.</summary>
public enum UiQuadKind
{
    Plate,
    Letter,
    Picture,
    RoundPicture,
}
