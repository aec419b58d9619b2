// Switching between the main camera and the underwater camera.
public abstract partial class SeaGame
{
    private const float CameraMoveTime = 0.5f;

    /// <summary>The first target pose of the underwater camera. Its local height must be 0 or less, or the descent never begins.</summary>
    public Transform diveCameraPos = null!;

    /// <summary>The main camera, used above the water.</summary>
    public Camera? mainCam;

    /// <summary>The underwater camera.</summary>
    public Camera camera = null!;

    /// <summary>The burst of bubbles that plays on entering the water.</summary>
    public SceneObject bubbleBlastParticles = null!;

    /// <summary>The trail of the spear or hook.</summary>
    public SceneObject? bubbleStreamParticles;

    /// <summary>The underwater camera's offset from the diver or hook.</summary>
    public Vector3 cameraGap;
    public Vector3 cameraVelocity;
    public Vector3 originalCameraPos;
    public Vector3 originalCameraAngles;

    private SimpleAnimation? cameraMove;

    /// <summary>Returns the camera's offset for the descent. Called when the camera's first move has ended.</summary>
    protected abstract Vector3 FindCameraGap();

    protected virtual void OnEnteredWater() { }

    protected void SaveCameraPose()
    {
        if (Camera.Main is { } main)
        {
            originalCameraPos = main.Transform.Position;
            originalCameraAngles = main.Transform.LocalAngles;
        }
    }

    protected void ResetDiveCamera()
    {
        camera.Transform.Position = originalCameraPos;
        camera.Transform.LocalAngles = originalCameraAngles;
    }

    /// <summary>
    /// Switches to the underwater camera behind a transition. The descent begins when the camera has passed the waterline.
    /// </summary>
    protected void SwitchToUnderwaterView()
    {
        mainCam?.Object.SetActive(false);
        BorrowedCamera.GiveBack(this);
        camera.Enabled = true;
        Screen.ShowTransition(delay: 0.6f, duration: 0.75f);
        Screen.ShowDepthMeter();
        Screen.HideMeter();
        cameraMove = SimpleAnimation.AnimateLinear(
            CameraMoveTime,
            MoveCameraDown,
            () =>
            {
                cameraGap = FindCameraGap();
                Movement(0.5f);
                camera.Transform.Position = SteeredObject.Position + cameraGap;
            }
        );
    }

    /// <summary>Switches back to the main camera behind a transition. Called in every frame near the surface.</summary>
    protected void SwitchToSurfaceView()
    {
        Screen.ShowFishCounter(false);
        Screen.ShowTransition(delay: 0.5f, duration: 0.5f);
        UseRaftCamera();
    }

    /// <param name="lead">A vertical offset that is added to <see cref="cameraGap"/>.</param>
    /// <param name="frames">The smoothing time, in frames.</param>
    protected void FollowWithCamera(float lead, float frames)
    {
        if (Clock.Delta <= 0)
            return;
        var target = SteeredObject.Position + cameraGap + new Vector3(0, lead, 0);
        camera.Transform.Position = Damping.Step(camera.Transform.Position, target, ref cameraVelocity, frames * Clock.Delta, Clock.Delta);
    }

    private void UseRaftCamera()
    {
        mainCam.OrNull()?.Object.SetActive(true);
        camera.Enabled = false;
    }

    private void MoveCameraDown(float progress)
    {
        var cameraTransform = camera.Transform;
        cameraTransform.Position = Vector3.Lerp(cameraTransform.Position, diveCameraPos.Position, progress);
        cameraTransform.Rotation = Quaternion.Slerp(cameraTransform.Rotation, diveCameraPos.Rotation, progress);
        if (CurrentPhase != Phase.Launching || cameraTransform.LocalPosition.Y > 0)
            return;

        bubbleBlastParticles.SetActive(true);
        bubbleStreamParticles?.SetActive(true);
        SoundManager.PlayClip("bubbles");
        swipeManager.onSwipe.Add(Movement);
        Movement(0);
        CurrentPhase = Phase.Descending;
        OnEnteredWater();
    }
}
