using System.Text;

namespace Norvella.Utility;

public static class CryptographyUtility
{
    /// <summary>The digest of a text as 32 lower-case digits. It tells texts apart; it protects nothing.</summary>
    public static string MD5(string text) => MD5(Encoding.UTF8.GetBytes(text));

    public static string MD5(byte[] bytes) => Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(bytes));
}
