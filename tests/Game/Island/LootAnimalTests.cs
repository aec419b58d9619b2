/*
 * Checks the animals that visit with an offer: when they come, how long they stay, what a missed
 * one changes and how the offer opens. The constructor makes a manager that sends a hopper, and
 * some tests swap in another kind before Send, which makes a visit at once instead of waiting for
 * the timer. The multiplier is static and so belongs to no single animal. An open offer holds the
 * camera, and destroying the animal gives it back.
 */
using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Content.Events;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Island;

public sealed class LootAnimalTests : RaftFixture
{
    private readonly LootAnimalManager visits;

    public LootAnimalTests() =>
        visits = new SceneObject("Loot").Add<LootAnimalManager>(static m => m.lootAnimals = [new() { animal = LootVisit.Hopper }]);

    private LootAnimal Animal => visits.lootAnimal!.Get<LootAnimal>()!;

    /// <summary>
    /// Two steps let the new animal set itself up before a test looks at it.
    /// </summary>
    private LootAnimal Send()
    {
        visits.MakeLootAnimal(false);
        App.Step(2);
        return Animal;
    }

    [Fact]
    public void It_comes_every_41_seconds_of_play_to_an_empty_tile()
    {
        GameManager.isMinigameActive = true;
        App.Run(10);
        GameManager.isMinigameActive = false;
        // The 10 seconds of the minigame do not count: there is none after 40.5 more, and one
        // after 41.5.
        App.Run(40.5);
        Assert.False(visits.isActive);
        App.Run(1);
        Assert.True(visits.isActive);
        Assert.Equal(4, Vector3.Distance(Animal.Transform.Position, Sailor.Transform.Position), 2.1f);
        // A life of 60 seconds outlasts the interval, so after 42 seconds the first is still there
        // and was not replaced.
        Animal.lifeTime = 60;
        var first = visits.lootAnimal;
        visits.OnGotBonus();
        App.Run(42);
        Assert.Same(first, visits.lootAnimal);
        App.Run(30);
        Assert.NotSame(first, visits.lootAnimal);
    }

    [Fact]
    public void It_never_comes_more_than_once_a_second()
    {
        RemoteParameters.lootAnimalWaitTime = -16;
        var hasty = new SceneObject("Loot").Add<LootAnimalManager>(static m => m.lootAnimals = [new() { animal = LootVisit.Hopper }]);
        App.Run(1.5);
        var first = hasty.lootAnimal;
        // The wait is negative here, yet the animal that came first is not replaced at once.
        App.Run(0.5);
        Assert.True(first.IsAlive());
    }

    [Fact]
    public void Who_misses_it_is_offered_more_the_next_time_up_to_three_times()
    {
        var seen = new HashSet<float>();
        Send();
        // Nobody meets the animal, so it leaves within 13 seconds and the multiplier rises to 2.
        App.Run(13);
        Assert.Equal((false, 2), (visits.isActive, LootAnimal.multiplier));
        Send();
        // A newer one counts as missed too.
        Send();
        Assert.Equal(3, LootAnimal.multiplier);
        // Past 3 the result varies between 1 and 3, so it takes many tries to see both.
        for (var i = 0; i < 30; i++)
        {
            LootAnimal.multiplier = 3;
            LootAnimal.RaiseMultiplier();
            seen.Add(LootAnimal.multiplier);
        }

        Assert.Equal([1, 3], seen.Order());
    }

    [Fact]
    public void The_newcomers_animal_waits_for_ever_also_through_minigames()
    {
        visits.MakeLootAnimal(true);
        GameManager.isMinigameActive = true;
        App.Run(30);
        // Its 3 seconds of life are not used up after 30.
        Assert.Equal(3, Animal.lifeTime, 0.1f);
        // An ordinary animal does not stay during a minigame, and one is still active.
        visits.MakeLootAnimal(false);
        App.Run(0.5);
        Assert.False(visits.isActive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Its_offer_opens_by_a_press_or_by_running_into_it_and_the_camera_comes_back(bool presses)
    {
        var camera = CameraFollow.instance!;
        var target = camera.target;
        var offset = camera.offset;
        var animal = Send();
        if (presses)
        {
            animal.isClickOnly = true;
            // It may stand in somebody's zone.
            new SceneObject("Zone")
            {
                Layer = animal.Object.Layer,
                Transform = { LocalPosition = animal.Transform.Position },
            }.Add<CircleCollider>(static c =>
            {
                c.IsTrigger = true;
                c.Radius = 3;
                c.Height = 6;
            });
            App.Run(1);
            var place = Camera.Main!.WorldToScreen(animal.Transform.Position + Vector3.UnitY);
            App.Click(new Vector2(place.X, place.Y));
        }
        else
        {
            Sailor.Teleport(animal.Transform.Position);
            App.Step(3);
        }

        Assert.True(animal.wasUiShown);
        Assert.Same(animal.Transform, camera.target);
        // Unmet, a hopper is gone after 13 seconds; with its offer open it stays, and no newer one
        // takes its place.
        App.Run(50);
        Assert.Same(animal.Object, visits.lootAnimal);
        Scenes.Destroy(animal.Object);
        App.Step(2);
        Assert.Equal((target, offset, 1), (camera.target, camera.offset, LootAnimal.multiplier));
    }

    [Fact]
    public void One_that_glides_is_clicked_where_it_is_seen_and_looked_at_from_above()
    {
        visits.lootAnimals = [new() { animal = LootVisit.Glider }];
        var camera = CameraFollow.instance!;
        var target = camera.target;
        var offset = camera.offset;
        var animal = Send();
        App.Run(1);
        // The click aims at the model, which can be apart from the animal's own position.
        App.ClickOn(animal.model.Transform.Position + Vector3.UnitY);
        Assert.Equal((true, new Vector3(0, 10, -3)), (animal.wasUiShown, camera.offset));
        Scenes.Destroy(animal.Object);
        App.Step(2);
        Assert.Equal((target, offset), (camera.target, camera.offset));
    }

    [Fact]
    public void One_that_follows_the_player_is_collected_by_a_click_on_its_hand()
    {
        visits.lootAnimals = [new() { animal = LootVisit.Follower }];
        var animal = Send();
        App.Run(4);
        // Four seconds of following open nothing by themselves; the click on the hand does.
        Assert.False(animal.wasUiShown);
        var sign = animal.worldUI!.GetInChildren<Canvas>()!;
        // In front of the player, the hand rises far above the animal.
        Sailor.Teleport(animal.Transform.Position + new Vector3(0, 0, 2));
        App.Run(0.4);
        Assert.Equal((true, 1), (sign.Object.IsActive, sign.Alpha));
        App.Click(sign.GetInChildren<Image>()!.ScreenPosition);
        Assert.True(animal.wasUiShown);
    }
}
