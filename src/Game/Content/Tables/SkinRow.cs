using static CharacterManager.Skin;

namespace Driftrow.Content.Tables;

/// <summary>Something to wear.</summary>
public sealed class SkinRow : TableRow
{
    public enum Group
    {
        Player,
        Animals,
    }

    /// <summary>Stored when it is bought. Those of the player name an outfit.</summary>
    public string Skin { get; set; } = "";

    public Group Wearer { get; set; }

    /// <summary>The colour that animals take, as six digits. Without one, the skin names a toy that they hold.</summary>
    public string Tint { get; set; } = "";

    public UnlockMethod Unlock { get; set; }

    /// <summary>Price in coins, or number of videos.</summary>
    public int Value { get; set; }

    public SpecialAbility Ability { get; set; }

    public float Amount { get; set; }

    public string Description { get; set; } = "";

    internal override object Key => (Wearer, Skin);
}
