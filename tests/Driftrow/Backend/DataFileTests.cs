/*
 * Checks that DataFile names the file and line of a wrong entry, and that it notices when the file
 * has been rewritten.
 */
using System.IO;
using Driftrow.Backend.Data;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Backend;

public sealed class DataFileTests
{
    private readonly string path = Path.Combine(Folders.Temporary().Cache, "prizes.json");

    [Theory]
    [InlineData("""{"id": "b", "price": 1, "colour": 2}""")]
    [InlineData("""{"id": "b"}""")]
    [InlineData("""{"id": null, "price": 1}""")]
    [InlineData("""{"id": "a", "price": 1}""")]
    public void A_wrong_entry_is_reported_with_file_and_line(string entry)
    {
        File.WriteAllText(path, $"[\n{{\"id\": \"a\", \"price\": 1}},\n{entry}\n]");
        var file = new DataFile<Prize[]>(path, static (prizes, check) => check.RequireUnique(prizes.Select(static prize => prize.Id)));
        Assert.StartsWith("prizes.json:3: ", Assert.Throws<InvalidDataException>(() => file.Value).Message);
    }

    [Fact]
    public void A_saved_file_is_read_again()
    {
        var file = new DataFile<Prize>(path);
        File.WriteAllText(path, """{"id": "a", "price": 1}""");
        // Both texts have the same length, and two quick writes could share a timestamp.
        // Backdating the first makes the change visible.
        File.SetLastWriteTimeUtc(path, DateTime.UnixEpoch);
        Assert.Equal(1, file.Value.Price);
        File.WriteAllText(path, """{"id": "a", "price": 2}""");
        Assert.Equal(2, file.Value.Price);
    }

    private sealed record Prize(string Id, int Price);
}
