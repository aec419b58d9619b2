/*
 * Keeps a text setting through PrefsParam; null is written as empty text.
 */
namespace Norvella.TesterGUI;

public sealed class StringParam(string name, string? defaultValue = null) : PrefsParam<string?>(name, defaultValue);
