/*
 * Keeps a fractional setting through PrefsParam, stored as culture-invariant text like "0.5".
 */
namespace Norvella.TesterGUI;

public sealed class FloatParam(string name, float defaultValue = 0) : PrefsParam<float>(name, defaultValue);
