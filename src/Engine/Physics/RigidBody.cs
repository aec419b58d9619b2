using System.Numerics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;
using SimulatedBody = Jitter2.Dynamics.RigidBody;

namespace Driftrow.Engine.Physics;

/// <summary>
/// A fully simulated rigid body, shaped by the <see cref="HullCollider"/>s on and below its object. Rigid bodies collide only with each
/// other, not with the upright <see cref="Collider"/>s. The object's origin is the centre of mass. The object's components receive the
/// contact callbacks, with the two bodies as the sides of the contact.
/// </summary>
public sealed class RigidBody : Component
{
    /// <summary>A kinematic body that moves further in one step is teleported, and pushes nothing along its path.</summary>
    private const float TeleportDistance = 0.5f;

    private const float Tolerance = 1e-4f;

    private SimulatedBody? simulated;
    private bool needsRebuild = true;
    private Vector3 syncedPosition;
    private Quaternion syncedRotation;

    /// <summary>A kinematic body follows its transform and pushes or carries the dynamic ones.</summary>
    public bool IsKinematic
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            AngularVelocity = Vector3.Zero;
            Velocity = Vector3.Zero;
            Invalidate();
        }
    }

    /// <summary>Velocity in units per second.</summary>
    public Vector3 Velocity { get; set; }

    /// <summary>Angular velocity about the world's axes, in radians per second.</summary>
    public Vector3 AngularVelocity { get; set; }

    public float Mass
    {
        get;
        set => Change(ref field, value);
    } = 1;

    /// <summary>The higher friction of two bodies applies to their contact.</summary>
    public float Friction
    {
        get;
        set => Change(ref field, value);
    } = 0.5f;

    /// <summary>Keeps a fast body from passing through thin ones.</summary>
    public bool UsesContinuousCollision { get; set; }

    /// <summary>The bodies that this one touched in the last step; only dynamic bodies report any.</summary>
    internal IEnumerable<RigidBody> Touching =>
        simulated == null || IsKinematic
            ? []
            : simulated
                .Contacts.Where(static contact => (contact.Handle.Data.UsageMask & ContactData.MaskContactAll) != 0)
                .Select(contact => (RigidBody)(contact.Body1 == simulated ? contact.Body2 : contact.Body1).Tag!)
                .Distinct();

    /// <summary>Applies an impulse at the centre of mass.</summary>
    public void Push(Vector3 impulse) => Velocity += impulse / Mass;

    /// <summary>Resumes the simulation of a body that has come to rest.</summary>
    public void Wake() => simulated?.SetActivationState(true);

    protected internal override void OnEnabled() => Host.Current.Get<RigidBodyWorld>().Add(this);

    protected internal override void OnDisabled() => Host.Current.Get<RigidBodyWorld>().Remove(this);

    internal void Invalidate() => needsRebuild = true;

    internal void RemoveFromSimulation()
    {
        simulated?.World.Remove(simulated);
        simulated = null;
        needsRebuild = true;
    }

    internal void BeforeStep(Jitter2.World world, float seconds)
    {
        if (needsRebuild)
            Rebuild(world);
        if (simulated == null)
            return;

        if (IsKinematic)
        {
            FollowTransform(simulated, seconds);
            return;
        }

        if (WasMoved())
            Teleport(simulated);
        if (Velocity != (Vector3)simulated.Velocity)
            simulated.Velocity = Velocity;
        if (AngularVelocity != (Vector3)simulated.AngularVelocity)
            simulated.AngularVelocity = AngularVelocity;
        simulated.EnableCcd = UsesContinuousCollision;
    }

    internal void AfterStep()
    {
        if (simulated == null || IsKinematic)
            return;

        Velocity = simulated.Velocity;
        AngularVelocity = simulated.AngularVelocity;
        if (!simulated.IsActive)
            return;

        Transform.Position = simulated.Position;
        Transform.Rotation = simulated.Orientation;
        syncedPosition = Transform.Position;
        syncedRotation = Transform.Rotation;
    }

    private void Change(ref float setting, float value)
    {
        setting = value;
        Invalidate();
    }

    private void Rebuild(Jitter2.World world)
    {
        RemoveFromSimulation();
        needsRebuild = false;
        var hulls = GetAllInChildren<HullCollider>().FindAll(hull => hull.Enabled && hull.GetInParents<RigidBody>() == this);
        if (hulls.Count == 0)
            return;

        simulated = world.CreateRigidBody();
        simulated.Tag = this;
        simulated.Friction = Friction;
        simulated.DeactivationThreshold = (0.1f, 0.03f);
        simulated.Damping = (0.0005f, 0.002f);
        Teleport(simulated);
        simulated.AddShapes(hulls.Select(ShapeOf), MassInertiaUpdateMode.Preserve);
        if (IsKinematic)
            simulated.MotionType = MotionType.Kinematic;
        else
            simulated.SetMassInertia(Mass);
    }

    private RigidBodyShape ShapeOf(HullCollider hull)
    {
        var toBody = Quaternion.Inverse(Transform.Rotation);
        return new PointCloudShape(
            hull.Points.Select(point => (JVector)Vector3.Transform(hull.Transform.TransformPoint(point) - Transform.Position, toBody))
        );
    }

    /// <summary>Gives a kinematic body the velocities that take it to its transform within the step.</summary>
    private void FollowTransform(SimulatedBody body, float seconds)
    {
        if (Vector3.Distance(Transform.Position, body.Position) > TeleportDistance)
            Teleport(body);

        var displacement = Transform.Position - (Vector3)body.Position;
        var rotation = Transform.Rotation * Quaternion.Inverse(body.Orientation);
        var angle = new Vector3(rotation.X, rotation.Y, rotation.Z) * (rotation.W < 0 ? -2 : 2);
        body.Velocity = displacement.Length() > Tolerance ? displacement / seconds : Vector3.Zero;
        body.AngularVelocity = angle.Length() > Tolerance ? angle / seconds : Vector3.Zero;
    }

    private bool WasMoved() =>
        Vector3.Distance(Transform.Position, syncedPosition) > Tolerance
        || MathF.Abs(Quaternion.Dot(Transform.Rotation, syncedRotation)) < 1 - Tolerance;

    private void Teleport(SimulatedBody body)
    {
        syncedPosition = Transform.Position;
        body.Position = syncedPosition;
        syncedRotation = Transform.Rotation;
        body.Orientation = syncedRotation;
    }
}
