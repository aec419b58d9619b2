using KyrraSDK.UI;

/// <summary>A smart string with the separator "å", whose variables come from the user, shop, raffle and avatar records.</summary>
public sealed class KyrraSmartString : SmartString
{
    private const char Separator = 'å';

    /// <summary>The variable that stands for the separator itself.</summary>
    private const string SeparatorVariable = "separator";

    private static readonly PerHost<bool> isInitialized = new();

    public KyrraSmartString(string baseValue, Label? attached)
        : base(baseValue, Separator, attached)
    {
        if (!isInitialized.Value)
            Initialize();
        isInitialized.Value = true;
        UpdateText();
    }

    /// <summary>Escapes untrusted text for a template, so that nothing in it is read as a variable or a tag.</summary>
    public static string Literal(string text) =>
        RichText.Escape(text).Replace($"{Separator}", $"{Separator}{SeparatorVariable}{Separator}");

    /// <summary>Returns the placeholder for a field of the record with the given id.</summary>
    public static string Variable(string id, string field) => $"{Separator}{Key(id, field)}{Separator}";

    public static void Initialize()
    {
        SetValue(SeparatorVariable, $"{Separator}");
        UserDataManager.ListenForData<User>(UpdateUserVariables);
        UserDataManager.ListenForData<ShopDataList>(UpdateVouchers);
        UserDataManager.ListenForData<RewardDataList>(UpdateRaffles);
        UserDataManager.ListenForData<AvatarGet>(UpdateAvatars);
        UserDataManager.RefreshDefaults();
    }

    public static void UpdateUserVariables(User user)
    {
        SetText("user.email", user.email);
        SetText("user.name", user.name);
        SetValue("user.balance", $"{MathF.Floor((float)user.balance)}");
        Rebuild();
    }

    public static void UpdateVouchers(ShopDataList shop)
    {
        foreach (var product in shop.products)
            SetValue(Key(product.id, "price"), $"{MathF.Floor((float)product.newPrice)}");
        Rebuild();
    }

    public static void UpdateRaffles(RewardDataList raffles)
    {
        foreach (var raffle in raffles.ActiveRewards)
            SetValue(Key(raffle.id, "price"), $"{raffle.price}");
        Rebuild();
    }

    /// <summary>Updates the avatar variables without a rebuild; bound labels show them after the next rebuild.</summary>
    public static void UpdateAvatars(AvatarGet avatars)
    {
        foreach (var avatar in avatars.list)
        {
            SetText(Key(avatar.id, "name"), avatar.name);
            SetValue(Key(avatar.id, "price"), $"{avatar.price}");
        }
    }

    public void Detach() => attachedText = null;

    private static string Key(string id, string field) => $"{id.Replace($"{Separator}", "%E5")}.{field}";

    private static void SetText(string key, string text) => SetValue(key, RichText.Escape(text.Truncate()));
}
