/*
 * Holds one shop product's texts, prices and vouchers, plus an image that DownloadImage fetches on
 * request and announces through OnImageDownloaded.
 */
namespace KyrraSDK;

/// <summary>One product of the shop.</summary>
public class ShopProductData
{
    public string id = "";
    public string name = "";
    public string description = "";
    public string shortDescription = "";
    public double originalPrice;
    public double discount;
    public double newPrice;
    public double depositAmount;
    public string imageUrl = "";
    public string secondaryImageUrl = "";
    public string questImageUrl = "";
    public List<ShopVoucherData> vouchers = [];

    [NonSerialized]
    public ImageDownloader.ImageData? imageData;

    public Action<ImageDownloader.ImageData>? OnImageDownloaded;

    /// <summary>
    /// Subscribe to OnImageDownloaded before calling this; a handler added after the image arrives
    /// misses the event and must read imageData.
    /// </summary>
    public void DownloadImage() =>
        _ = ImageDownloader.DownloadIconImage(
            imageUrl,
            image =>
            {
                imageData = image;
                Guard.Raise(OnImageDownloaded, image);
            }
        );
}
