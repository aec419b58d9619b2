/*
 * Keeps an on/off setting through PrefsParam, stored as "True" or "False".
 */
namespace Norvella.TesterGUI;

public sealed class BoolParam(string name, bool defaultValue = false) : PrefsParam<bool>(name, defaultValue);
