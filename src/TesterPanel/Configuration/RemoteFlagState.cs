/*
 * Tells remote on and off from no answer, the default.
 */
namespace Norvella.TesterGUI;

public enum RemoteFlagState
{
    Unspecified = 0,
    Enabled = 1,
    Disabled = 2,
}
