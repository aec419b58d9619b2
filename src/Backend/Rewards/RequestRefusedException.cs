/*
 * Lets a handler or helper stop a request from any depth by throwing, with the status and message
 * for the response. The factory methods pair each kind of refusal with its HTTP status.
 */
using Microsoft.AspNetCore.Http;

namespace Driftrow.Backend.Rewards;

/// <summary>Ends a request with an error status and rolls back its database changes.</summary>
internal sealed class RequestRefusedException(int status, string message) : Exception(message)
{
    public int Status { get; } = status;

    public static RequestRefusedException Invalid(string message) => new(StatusCodes.Status400BadRequest, message);

    public static RequestRefusedException Unauthorized(string message) => new(StatusCodes.Status401Unauthorized, message);

    public static RequestRefusedException Forbidden(string message) => new(StatusCodes.Status403Forbidden, message);

    /// <summary>
    /// Takes only a noun, which completes the sentence: "game" gives "There is no such game."
    /// </summary>
    public static RequestRefusedException NotFound(string what) => new(StatusCodes.Status404NotFound, $"There is no such {what}.");

    public static RequestRefusedException Conflict(string message) => new(StatusCodes.Status409Conflict, message);
}
