/*
 * Plays shark attacks from the first wait to the bite or the defeat. A SharkAttackManager is added
 * to the loaded raft, and Attack starts a visit at once on the one tile left to choose, where the
 * player stands. The outcome then depends on whether the player stays to fight or is moved away.
 */
using System.Numerics;
using Driftrow.Content.Events;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using static BaseWorldSegment.State;

namespace Driftrow.Tests.Island;

public sealed class SharkTests : RaftFixture
{
    private readonly SharkAttackManager sharks;

    public SharkTests() => sharks = new SceneObject("Sharks").Add<SharkAttackManager>(m => m.sharkTemplate = SharkTemplates.Shark);

    /// <summary>The only tile at the edge that a shark likes: the player stands on it, the tree on another.</summary>
    private Shark Attack()
    {
        Tile(0, 1).sharkIgnoreOverride = true;
        sharks.MakeSharkAttack();
        return sharks.shark!.Get<Shark>()!;
    }

    [Fact]
    public void It_comes_after_a_while_and_never_two_at_a_time()
    {
        App.Step(2);
        Assert.InRange(sharks.waitTime, 90, 239);
        App.Run(89);
        Assert.False(sharks.isAttacking);
        // 89 + 152 = 241 s, just past the longest wait of 239.
        Assert.True(App.RunUntil(() => sharks.isAttacking, 152));
        var first = sharks.shark;
        sharks.MakeSharkAttack();
        Assert.Same(first, sharks.shark);
    }

    [Fact]
    public void Left_alone_it_breaks_the_tile_and_brings_nothing()
    {
        var shark = Attack();
        // The shark may come from either side of the tile, hence the absolute distance.
        Assert.Equal(2, Math.Abs((shark.Transform.Position - Tile(1, 1).Transform.Position).Z));
        // Takes the player to the next tile, so nobody strikes the shark.
        Sailor.Teleport(new Vector3(4, 0, -4));
        App.Run(14.5);
        // The bite falls between 14.5 and 15.5 s after the attack begins.
        Assert.Equal(ACTIVE, Tile(1, 1).state);
        App.Run(1);
        Assert.Equal((BROKEN, false, 0), (Tile(1, 1).state, sharks.isAttacking, Currencies.money.amount));
        Restart();
        Assert.Equal(BROKEN, Tile(1, 1).state);
    }

    [Fact]
    public void Ten_blows_drive_it_away_and_it_bites_nothing_meanwhile()
    {
        var shark = Attack();
        var hits = 0;
        var bitten = 0f;
        shark.health.onTakeDamage.Add(_ => hits++);
        Walk(shark.Transform.Position.Z < -4 ? Key.Down : Key.Up, 0.2);
        App.RunUntil(() => hits > 0, 3);
        bitten = shark.timer;
        // Leaves the shark one second from its bite. If its timer ran on during the fight, the
        // tile would break before the tenth blow.
        shark.timeToBreakSegment = bitten + 1;
        Assert.True(App.RunUntil(() => !sharks.isAttacking, 15));
        Assert.Equal((10, bitten, ACTIVE), (hits, shark.timer, Tile(1, 1).state));
        // A quarter of what the tree's tile is the scale for.
        Assert.Equal(13, Currencies.money.amount);
        // The attack must leave the tile's actions usable again, inactive ones included.
        Assert.True(Tile(1, 1).GetAllInChildren<ActionTrigger>(includeInactive: true).TrueForAll(static t => t.useable));

        // Its defeat is seen after it has gone, and ends by itself.
        App.Run(0.5);
        Assert.True(shark.deathParticle.IsAlive() && shark.deathParticle.IsActive);
        App.Run(1.5);
        Assert.False(shark.deathParticle.IsAlive());
    }

    [Fact]
    public void A_new_raft_is_not_bitten_by_the_shark_of_the_old_one()
    {
        Attack();
        PrestigeManager.onPrestige.Invoke();
        // Sixteen seconds would be enough for the old shark to bite.
        App.Run(16);
        Assert.Equal((false, ACTIVE), (sharks.isAttacking, Tile(1, 1).state));
    }
}
