/*
 * JSON body that reports when a downloaded diff was modified.
 */
namespace Norvella.WebConfigurator.Testing;

public sealed class TimeDiffPayload
{
    public DateTime modificationTimeStamp;
}
