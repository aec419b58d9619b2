/// <summary>Shows downloaded pictures, still or animated, on a raw image.</summary>
public static class RawImageExtensionMethods
{
    public static void DisplayImageData(this RawImage image, ImageDownloader.ImageData data, float gifSpeed = 1, bool loop = true) =>
        HelperOf(image).Setup(data, gifSpeed, loop);

    /// <summary>
    /// Call this after DisplayImageData, whose setup overwrites the speed.
    /// </summary>
    public static void SetGifAnimationSpeed(this RawImage image, float speed) => HelperOf(image).Speed = speed;

    /// <summary>
    /// Does nothing unless an animation is displayed. The index wraps, so frame 12 of a 10-frame
    /// animation shows frame 2.
    /// </summary>
    public static void SetGifFrame(this RawImage image, int frame) => HelperOf(image).SetFrame(frame);

    /// <summary>
    /// Reuses the helper already on the object, so that the calls for one image share its playback
    /// state.
    /// </summary>
    private static RawImageGIFHelper HelperOf(RawImage image) => image.Get<RawImageGIFHelper>() ?? image.Object.Add<RawImageGIFHelper>();
}
