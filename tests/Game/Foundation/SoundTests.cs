/*
 * Checks the table of sounds and the manager that plays them: complete kinds, distinct names, the
 * fading ambient volume and the on/off switch. A headless app supplies frames and game time, and
 * the constructor gathers log messages other than plain ones, so errors count among the warnings
 * too.
 */
using Driftrow.Content.Sounds;
using Driftrow.Engine;
using Driftrow.Engine.Audio;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class SoundTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> warnings = [];

    public SoundTests() =>
        app.Host.Log.Logged += (text, _, type) =>
        {
            if (type != LogType.Log)
                warnings.Add(text);
        };

    public void Dispose() => app.Dispose();

    [Fact]
    public void Every_kind_of_sound_has_clips()
    {
        var table = SoundTable.Load();

        Assert.Equal(Enum.GetValues<SoundManager.SoundEventType>(), table.Select(s => s.soundEventType).Distinct().Order());
        Assert.Equal(table.Count, table.Select(s => s.sound.Name).Distinct().Count());
        app.Step();
        Assert.Empty(warnings);
    }

    [Fact]
    public void The_ambient_sound_fades_on_game_time_and_falls_silent_with_the_switch()
    {
        var manager = new SceneObject("Sound").Add<SoundManager>(m => m.soundEvents = SoundTable.Load());
        app.Run(0.75);
        // The range fits a fade that is partly done after 0.75 seconds, so the stopped clock below
        // has a change to hold back.
        Assert.InRange(manager.bgm!.Volume, 0.3f, 0.7f);
        Clock.Scale = 0;
        var held = manager.bgm.Volume;
        app.Run(1);
        Assert.Equal(held, manager.bgm.Volume);
        Clock.Scale = 1;
        manager.FadeOutBGM(0.5f);
        app.Run(2);
        Assert.Equal(0, manager.bgm.Volume);
        Assert.True(manager.bgm.IsPlaying);

        Assert.True(SoundManager.IsSoundEnabled());
        SoundManager.ToggleSound(false);
        Assert.False(SoundManager.IsSoundEnabled());
        // Setting the mixer directly turns the answer to true again, so the state follows the
        // mixer's volume and not a remembered flag; -79 already counts as on.
        manager.audioMixerGroup.Set(Mixer.MasterVolume, -79);
        Assert.True(SoundManager.IsSoundEnabled());
    }

    [Fact]
    public void A_kind_without_clips_is_told_once()
    {
        new SceneObject("Sound").Add<SoundManager>(m =>
            m.soundEvents = SoundTable.Load().FindAll(s => s.soundEventType != SoundManager.SoundEventType.CLICK)
        );
        for (var i = 0; i < 3; i++)
            SoundManager.PlaySound(SoundManager.SoundEventType.CLICK);
        app.Step();

        Assert.Single(warnings);
    }
}
