/*
 * Assembles a doll from simple meshes and textures computed pixel by pixel, then lets it run
 * through hats and moods. Build creates the body, head, face plates and hats, gives the doll an
 * animator, and hands these parts to a CasualCharacter. MoodCycler is added last and drives that
 * character with a timer that renews itself. Names tie the pieces together: the clips find Body
 * and Head by object name, and the hat names serve both as objects and as style values.
 */
using System.Numerics;
using Driftrow.Content.Models;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Gallery.Pages;

/// <summary>A doll that changes its hat and its mood every few seconds.</summary>
internal static class DressedFigure
{
    /// <summary>
    /// Width and height of the drawn textures in pixels. Draw derives its coordinates from half of
    /// this.
    /// </summary>
    private const int FaceSize = 64;

    /// <summary>
    /// Each name is used three times: to choose the mesh in Hat, to name the object under Hats, and
    /// as the style value that MoodCycler sets.
    /// </summary>
    private static readonly string[] hatNames = ["cap", "cone", "bowler"];

    public static void Build(Vector3 position)
    {
        var doll = new SceneObject("Doll") { Transform = { LocalPosition = position } };
        Shape.CreateObject(
            "Body",
            Shape.Of(mesh => mesh.Frustum(Vector3.Zero, bottomRadius: 0.55f, topRadius: 0.25f, height: 1.1f, Palette.Teal, sides: 12)),
            doll.Transform
        );
        var head = Shape.CreateObject("Head", Shape.Of(mesh => mesh.Ball(Vector3.Zero, 0.5f, Palette.Cream, 3)), doll.Transform);
        head.Transform.LocalPosition = new Vector3(0, 1.5f, 0);
        // The head has a radius of 0.5, so a depth of -0.52 puts the face just outside it. The
        // tears lie at -0.54, in front of the face, so the two plates do not compete for the same
        // depth.
        var face = AddFaceQuad(head, "Face", 0.62f, -0.52f);
        var tears = AddFaceQuad(head, "Tears", 0.62f, -0.54f);
        // Two vertical streaks centred on x = -0.4 and 0.4, directly below the eyes, which Face
        // puts at the same x.
        tears.Get<MeshRenderer>()!.Material.Texture = Draw(
            static (x, y) => MathF.Abs(MathF.Abs(x) - 0.4f) < 0.07f && y is < 0 and > -0.8f,
            0x6FC8FF
        );
        // The tears start hidden; the character receives the object below.
        tears.SetActive(false);
        var hats = new SceneObject("Hats", head.Transform)
        {
            Transform = { LocalPosition = new Vector3(0, 0.36f, 0.1f), LocalAngles = new Vector3(12, 0, 0) },
        };
        foreach (var hat in hatNames)
            Shape.CreateObject(hat, Shape.Of(mesh => Hat(mesh, hat)), hats.Transform);
        doll.Add<Animator>(a => a.Controller = Moods());
        var figure = doll.Add<CasualCharacter>(c =>
        {
            c.hatsAuto = hats.Transform;
            c.expressionPlate = face.Get<MeshRenderer>();
            c.tears = tears;
            // Sad and crying share one frown. The mouth follows y = -0.45 + smile * x * x, so at x
            // = 0.4 it lies at -0.61 for a smile of -1 and at -0.29 for 1, which lifts the
            // corners.
            foreach (var name in c.sadExpressions.Concat(c.cryingExpressions))
                c.expressions.Add(new() { name = name, texture = Face(smile: -1) });
            foreach (var name in c.happyExpressions)
                c.expressions.Add(new() { name = name, texture = Face(smile: 1) });
        });
        // Called once the hats exist and hatsAuto refers to their parent.
        figure.AutoFill();
        doll.Add<MoodCycler>(m => m.Figure = figure);
        Widget.Sign(doll.Transform, new Vector3(0, 2.9f, 0), Text("A doll to dress up", Style.Subtitle).With(t => t.Wraps = false));
    }

    private static AnimatorController Moods()
    {
        // All moods share one movement and differ in how far the head rises and leans. Idle and
        // Joyful Jump get no transition below, whereas Happy, Sad and Crying each have a trigger
        // of the same name.
        AnimatorState State(string name, float height, float lean) =>
            new(
                name,
                new Clip(
                    0.6f,
                    (rig, time) =>
                    {
                        // Goes from 0 at time 0 to 1 at 0.5 and back to 0 at 1. At the peak of
                        // Happy, the body is squashed by 1.08 and the head is raised by 0.25.
                        var beat = MathF.Abs(MathF.Sin(time * MathF.PI));
                        rig["Body"].Squash(1 + (0.08f * beat));
                        rig["Head"].Move(0, height * beat, 0).Rotate(lean, 0, 6 * MathF.Sin(time * MathF.Tau));
                    },
                    loops: true
                )
            )
            {
                FadeIn = 0.2f,
            };
        return new AnimatorController(
            new AnimatorLayer(
                "Mood",
                State("Idle", 0.03f, 0),
                State("Joyful Jump", 0.5f, 0),
                State("Happy", 0.25f, 8),
                State("Sad", 0, -18),
                State("Crying", 0.06f, -22)
            )
            {
                Transitions =
                [
                    new(null, "Happy", Condition.Fired("Happy")),
                    new(null, "Sad", Condition.Fired("Sad")),
                    new(null, "Crying", Condition.Fired("Crying")),
                ],
            }
        );
    }

    /// <summary>
    /// Makes a square of two triangles with six unshared vertices, so each vertex array needs six
    /// entries. The normals point to -z, the side from which the face is seen. The lower edge has
    /// texture coordinate 1 and the upper edge 0, which matches Draw, where the first row of pixels
    /// is the top.
    /// </summary>
    private static SceneObject AddFaceQuad(SceneObject head, string name, float size, float depth)
    {
        var half = size / 2;
        var plate = Shape.CreateObject(
            name,
            new MeshData
            {
                Positions =
                [
                    new(-half, -half, 0),
                    new(-half, half, 0),
                    new(half, half, 0),
                    new(-half, -half, 0),
                    new(half, half, 0),
                    new(half, -half, 0),
                ],
                Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, 6)],
                Colors = [.. Enumerable.Repeat(Color.White.Packed, 6)],
                SwayAndEmission = new Vector2[6],
                TexCoords = [new(0, 1), new(0, 0), new(1, 0), new(0, 1), new(1, 0), new(1, 1)],
            },
            head.Transform
        );
        plate.Transform.LocalPosition = new Vector3(0, 0, depth);
        var renderer = plate.Get<MeshRenderer>()!;
        // Transparency lets the head show through wherever the texture has no ink.
        renderer.Material = new Material { IsUnlit = true, IsTransparent = true };
        renderer.CastsShadow = false;
        return plate;
    }

    /// <summary>
    /// The brim is common to all hats. The last branch makes the bowler, and would also take any
    /// name that has no branch of its own.
    /// </summary>
    private static void Hat(MeshBuilder mesh, string kind)
    {
        mesh.Frustum(Vector3.Zero, bottomRadius: 0.46f, topRadius: 0.46f, height: 0.05f, Palette.Coral, sides: 14);
        if (kind == "cone")
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.4f, topRadius: 0, height: 0.8f, Palette.Yellow, sides: 14);
        else if (kind == "cap")
            mesh.Ball(Vector3.Zero, new Vector3(0.42f, 0.3f, 0.42f), Palette.Aqua, 2);
        else
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.38f, topRadius: 0.34f, height: 0.4f, Palette.Purple, sides: 14);
    }

    /// <summary>Two eyes and a mouth that bends up or down.</summary>
    private static Texture Face(float smile) =>
        Draw(
            (x, y) =>
                new Vector2(MathF.Abs(x) - 0.4f, y - 0.25f).Length() < 0.13f
                || (MathF.Abs(x) < 0.45f && MathF.Abs(y + 0.45f - (smile * x * x)) < 0.07f),
            0x4A3130
        );

    /// <summary>
    /// Asks isInk about each pixel in coordinates that run from -1 to almost 1, with y pointing up.
    /// Pixels without ink keep the colour but get an opacity of 0.
    /// </summary>
    private static Texture Draw(Func<float, float, bool> isInk, int color)
    {
        var pixels = new uint[FaceSize * FaceSize];
        for (var i = 0; i < pixels.Length; i++)
        {
            // Pixel 0 becomes (-1, 1), the top left corner. Pixel 2080 is column 32 of row 32 and
            // becomes (0, 0). The division by FaceSize must stay an integer division, as it yields
            // the row.
            var (x, y) = ((i % FaceSize / (FaceSize / 2f)) - 1, 1 - (i / FaceSize / (FaceSize / 2f)));
            pixels[i] = Color.Hex(color, isInk(x, y) ? 1 : 0).Packed;
        }

        return new Texture(FaceSize, FaceSize, pixels);
    }

    /// <summary>
    /// Figure must be set before the component starts, because OnStarted uses it at once.
    /// </summary>
    private sealed class MoodCycler : Component
    {
        private int cycle;

        public CasualCharacter Figure { get; set; } = null!;

        protected override void OnStarted() => ShowNextMood();

        private void ShowNextMood()
        {
            // Returns to idle first, so that each reaction starts from the same state.
            Figure.Idle();
            Figure.style.hat = hatNames[cycle % hatNames.Length];
            Figure.RefreshStyle();
            // Hats and moods both repeat after three steps, so the pairs are fixed: cap with
            // happy, cone with crying, bowler with sad.
            if (cycle % 3 == 0)
                Figure.DoHappyReaction(null);
            else
                Figure.DoSadReaction(crying: cycle % 3 == 1, null);
            cycle++;
            // Schedules one further call each time, which keeps the cycle going for as long as the
            // component lives.
            this.After(2.5f, ShowNextMood);
        }
    }
}
