using System.Security.Cryptography;

namespace Driftrow.Backend.Rewards;

/// <summary>
/// The pending one-time passcodes, by e-mail address. They are kept outside the database, so a rollback does not undo the count of failed
/// attempts.
/// </summary>
internal sealed class Passcodes
{
    public const int LifetimeMinutes = 10;
    private const int Digits = 5;
    private const int MaxTries = 5;

    private readonly Dictionary<string, (string Code, DateTimeOffset Expires, int Tries)> pending = [];

    /// <summary>Creates a passcode, replacing any earlier one for the address.</summary>
    public string Issue(string address, DateTimeOffset now)
    {
        var code = RandomNumberGenerator.GetString("0123456789", Digits);
        pending[address] = (code, now.AddMinutes(LifetimeMinutes), 0);
        return code;
    }

    public bool TryRedeem(string address, string code, DateTimeOffset now)
    {
        if (!pending.Remove(address, out var entry) || now >= entry.Expires)
            return false;
        if (code == entry.Code)
            return true;
        if (++entry.Tries < MaxTries)
            pending[address] = entry;
        return false;
    }
}
