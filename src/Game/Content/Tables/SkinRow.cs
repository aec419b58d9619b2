using System.Globalization;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using static CharacterManager.Skin;

namespace Driftrow.Content.Tables;

/// <summary>A row of skins.csv: a skin for the player or for helpers.</summary>
public sealed class SkinRow : TableRow
{
    public enum Group
    {
        Player,
        Animals,
    }

    /// <summary>The skin's id, saved when it is bought. For player skins it is the name of an outfit.</summary>
    public string Skin { get; set; } = "";

    public Group Wearer { get; set; }

    /// <summary>The tint of a helper skin, as six hex digits. If it is empty, the skin's id names a toy instead.</summary>
    public string Tint { get; set; } = "";

    public UnlockMethod Unlock { get; set; }

    /// <summary>Price in coins, or number of videos.</summary>
    public int Value { get; set; }

    public SpecialAbility Ability { get; set; }

    public float Amount { get; set; }

    public string Description { get; set; } = "";

    internal override object Key => (Wearer, Skin);

    internal override IEnumerable<string> Problems
    {
        get
        {
            if (Value < 0)
                yield return "the price is negative";
            if (Amount < 0)
                yield return "the ability's amount is negative";
            if (Wearer == Group.Player)
            {
                if (!AnimalCatalog.Outfits.Any(outfit => outfit.Name == Skin))
                    yield return $"there is no outfit \"{Skin}\"";
            }
            else if (Tint == "")
            {
                if (!Toys.All.ContainsKey(Skin))
                    yield return $"there is no toy \"{Skin}\"";
            }
            else if (!int.TryParse(Tint, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out _))
            {
                yield return $"\"{Tint}\" is no colour";
            }
        }
    }
}
