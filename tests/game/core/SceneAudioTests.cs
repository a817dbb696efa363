/*
 * Tests which sounds SceneAudioManager lets play in a scene, and how AudioSourceUtil creates and
 * destroys sources. A recording Player takes the place of the parallel kind, so the tests compare
 * calls instead of listening.
 */
namespace Varnlake.Tests.Core;

public sealed class SceneAudioTests : GameTest
{
    readonly List<string> calls = [];

    public SceneAudioTests() => AudioManager.Instance.Kinds[AudioCompositeType.Parallel] =
        (parent, id, name) => new Player(calls, parent, id, name);

    public override void Dispose()
    {
        // Both managers are shared instances; without this, players and the factory that writes to
        // this test's list would remain for the next one.
        SceneAudioManager.Instance.Destroy();
        AudioManager.Instance.Kinds.Clear();
        base.Dispose();
    }

    sealed class Player(List<string> calls, Node root, int id, string name) : AudioCompositeBase(id)
    {
        /// <summary>
        /// Notes the root's name, whether the given name is parallel_ plus the id, the parent and
        /// the first sound.
        /// </summary>
        public override void Play(Node parent, int[] ids) =>
            calls.Add($"{root.Name} {name == $"parallel_{NodeId}"} {parent.Name} {ids[0]}");
        public override void Pause(bool pause) => calls.Add($"pause {pause}");
        public override void Stop(bool fade) => calls.Add("stop");
    }

    [Fact]
    public void Only_sounds_at_once_play_in_the_scene()
    {
        var rack = new Node("rack");
        // Single is ignored without an error, so no call is noted.
        SceneAudioManager.Instance.Play(AudioCompositeType.Single, rack, [1]);
        Assert.Empty(calls);
        SceneAudioManager.Instance.Play(AudioCompositeType.Parallel, rack, [7]);
        SceneAudioManager.Instance.PauseParallerNode(true);
        SceneAudioManager.Instance.StopAll();
        // StopAll has already let go of the player, so this pause reaches nobody and adds no
        // fourth entry.
        SceneAudioManager.Instance.PauseAll(false);
        Assert.Equal(["AudioRoot True rack 7", "pause True", "stop"], calls);
    }

    [Fact]
    public void A_source_needs_a_living_parent()
    {
        var parent = new Node("parent");
        var source = AudioSourceUtil.CreateAudioSource(parent, "voice")!;
        Assert.Equal(("voice", parent), (source.Node.Name, source.Node.Parent));
        AudioSourceUtil.DestroyAudioSource(source);
        // The source's node leaves its parent only with the next step.
        Engine.Step();
        Assert.Equal(0, parent.ChildCount);
        parent.DestroyNow();
        Assert.Null(AudioSourceUtil.CreateAudioSource(parent, "voice"));
    }
}
