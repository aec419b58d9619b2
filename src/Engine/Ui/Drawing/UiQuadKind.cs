namespace Driftrow.Engine.Ui;

/// <summary>Selects the shader variant for a quad. The names, in upper case, are the shader's preprocessor symbols.</summary>
public enum UiQuadKind
{
    Plate,
    Letter,
    Picture,
    RoundPicture,
}
