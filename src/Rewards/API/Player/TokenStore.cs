using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace KyrraSDK.API.Player;

/// <summary>Keeps tokens in the preferences, encrypted with AES-GCM under a key file that only the user can read.</summary>
internal sealed class TokenStore
{
    private const string Prefix = "aes-gcm:";
    private const int KeySize = 32;
    private const int NonceSize = 12;
    private const int TagSize = 16;

    private byte[] Key => field ??= LoadKey();

    /// <summary>
    /// Returns the token, or an empty string when it is missing or cannot be decrypted. A plain-text value is stored again encrypted.
    /// </summary>
    public string Read(string name)
    {
        var stored = Preferences.GetText(name);
        if (stored.StartsWith(Prefix, StringComparison.Ordinal))
            return Decrypt(stored[Prefix.Length..]);
        if (stored.Length > 0)
            Write(name, stored);
        return stored;
    }

    public void Write(string name, string token) => Preferences.SetText(name, token.Length == 0 ? "" : Prefix + Encrypt(token));

    private static byte[] LoadKey()
    {
        var key = RandomNumberGenerator.GetBytes(KeySize);
        try
        {
            var path = Path.Combine(Host.Current.Platform.Folders.UserData, "rewards.key");
            if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeySize } known)
                return known;
            var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
            // On Windows the file inherits the rights of the user's own data folder.
            if (!OperatingSystem.IsWindows())
                options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            File.Delete(path);
            using var file = new FileStream(path, options);
            file.Write(key);
            file.Flush(flushToDisk: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The rewards login will last for this run only: {error.Message}");
        }

        return key;
    }

    private string Encrypt(string token)
    {
        var plain = Encoding.UTF8.GetBytes(token);
        var payload = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(payload.AsSpan(0, NonceSize));
        using var aes = new AesGcm(Key, TagSize);
        aes.Encrypt(payload.AsSpan(0, NonceSize), plain, payload.AsSpan(NonceSize + TagSize), payload.AsSpan(NonceSize, TagSize));
        return Convert.ToBase64String(payload);
    }

    private string Decrypt(string text)
    {
        try
        {
            var payload = Convert.FromBase64String(text);
            if (payload.Length < NonceSize + TagSize)
                return "";
            var plain = new byte[payload.Length - NonceSize - TagSize];
            using var aes = new AesGcm(Key, TagSize);
            aes.Decrypt(payload.AsSpan(0, NonceSize), payload.AsSpan(NonceSize + TagSize), payload.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            // The key file was lost; the login chain gets new tokens.
            return "";
        }
    }
}
