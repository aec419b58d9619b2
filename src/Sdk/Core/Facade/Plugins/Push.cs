/*
 * Carries a push message as strings, which are empty by default.
 */
namespace Norvella;

public sealed class Push
{
    public string text = "";
    public string additionalData = "";
    public string when = "";
    public string type = "";
}
