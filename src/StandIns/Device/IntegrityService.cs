using System.Security.Cryptography;
using System.Text;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Device;

/// <summary>Issues the tokens that identify this installation to a server. The same input always gives the same token.</summary>
public sealed class IntegrityService
{
    private readonly Phone phone;
    private readonly PhoneStorage storage;

    internal IntegrityService(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    public void RequestToken(string text, NativeListener listener)
    {
        var token = phone.Settings.integrity.givesEmptyToken
            ? ""
            : Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(storage.InstallationId), Encoding.UTF8.GetBytes(text)));
        NativeReply.After(0, () => listener.InvokeCallback("OnToken", token));
    }
}
