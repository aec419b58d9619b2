/// <summary>The base of everything that the rewards API sends or receives. Public fields are the JSON keys.</summary>
public abstract class ServerDataBaseClass
{
    private static readonly PerHost<Action<ServerDataBaseClass>?> buffering = new();

    /// <summary>Raised with a record when a request begins that may change records of its type.</summary>
    public static event Action<ServerDataBaseClass>? OnBuffer
    {
        add => buffering.Value += value;
        remove => buffering.Value -= value;
    }

    /// <summary>Raises <see cref="OnBuffer"/> for a record type; other types are ignored.</summary>
    public static void Buffer(Type type)
    {
        if (!type.IsSubclassOf(typeof(ServerDataBaseClass)))
            return;
        if (!type.IsAbstract && type.GetConstructor(Type.EmptyTypes) is { } constructor)
            ((ServerDataBaseClass)constructor.Invoke(null)).Buffer();
        else
            EngineLog.Error($"Cannot Buffer Type: {type.Name}, Create default constructor in this class");
    }

    public static void Buffer<T>()
        where T : ServerDataBaseClass => Buffer(typeof(T));

    /// <summary>Downloads an image and shows it, unless the element has been destroyed by then.</summary>
    public static void AssignTextureToRawImage(string url, RawImage rawImage) =>
        _ = ImageDownloader.DownloadIconImage(
            url,
            image =>
            {
                if (rawImage.IsAlive())
                    rawImage.DisplayImageData(image, gifSpeed: 1, loop: true);
            }
        );

    /// <summary>Replaces a button's runtime listeners. They are removed regardless of <paramref name="removeAllOtherListeners"/>.</summary>
    public static void SubscribeButtonToEvent(Button button, Action? evt, bool removeAllOtherListeners = true)
    {
        button.Clicked.RemoveAll();
        button.Clicked.Add(() => evt?.Invoke());
    }

    public void Buffer() => Guard.Raise(buffering.Value, this);

    public object GetObject() => this;

    public virtual string GetLink() => "";

    public virtual string GetID() => "NO_ID";

    /// <summary>The index of the visual state that a screen should show for the record; -1 for none.</summary>
    public virtual int Get_State() => -1;

    public virtual string Get_State_Descriptor() => "";

    /// <summary>A callback that only logs the outcome of a request.</summary>
    protected static Action<bool, JsonNode> LogResponse(string request) =>
        (success, json) =>
        {
            EngineLog.Info($"{request} Success: {success}");
            EngineLog.Info($"{request} Response: {json.ToText(indented: true)}");
        };

    /// <summary>The result of an action that a screen triggers on a record.</summary>
    public sealed class Void
    {
        public static Void ReturnValue => new();
    }
}
