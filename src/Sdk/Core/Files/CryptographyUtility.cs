using System.Text;

namespace Norvella.Utility;

public static class CryptographyUtility
{
    /// <summary>Returns the MD5 hash of a string as 32 lower-case hex digits. For checksums only, not for security.</summary>
    public static string MD5(string text) => MD5(Encoding.UTF8.GetBytes(text));

    public static string MD5(byte[] bytes) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(bytes));
}
