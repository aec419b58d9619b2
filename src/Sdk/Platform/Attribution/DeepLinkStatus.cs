/*
 * Names the outcomes of a deep link lookup; DeepLinkEvent turns an unrecognised provider status
 * into Error.
 */
namespace Norvella.Attribution;

public enum DeepLinkStatus
{
    Unspecified = 0,
    Found = 1,
    NotFound = 2,
    Error = 3,
}
