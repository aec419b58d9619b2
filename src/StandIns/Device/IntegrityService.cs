using System.Security.Cryptography;
using System.Text;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Device;

/// <summary>Issues the tokens that identify this installation to a server. The same input always gives the same token.</summary>
public sealed class IntegrityService
{
    private readonly Phone phone;
    private readonly PhoneMemory memory;

    internal IntegrityService(Phone phone, PhoneMemory memory)
    {
        this.phone = phone;
        this.memory = memory;
    }

    public void RequestToken(string text, NativeListener listener)
    {
        var token = phone.Settings.integrity.givesEmptyToken
            ? ""
            : Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(memory.InstallationId), Encoding.UTF8.GetBytes(text)));
        NativeReply.After(0, () => listener.Answer("OnToken", token));
    }
}
