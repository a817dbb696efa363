/*
 * Checks what Engine.Facts tells about objects in memory, the device, the quality level and the
 * installation. The first test makes textures, nodes, a label and a template in different states,
 * looks for them by type and name, and looks again after they are unloaded or destroyed. The
 * others compare facts with and without a window, and across engines that share a data folder or
 * not.
 */
using System.Runtime.CompilerServices;

namespace Awning.Tests;

public class FactsTests : Headless
{
    [Fact]
    public void Everything_in_memory_is_found_and_nothing_is_held()
    {
        var texture = new Texture("found", 64, 32);
        // Its pixels are where they are drawn from, not in an array of its own.
        _ = new Texture("page in memory", 64, 32, () => []) { Ready = Mipmaps.Of(64, 32, new byte[64 * 32 * 4], 0) };
        // An inactive node must be listed like any other.
        var hidden = new RectNode("hidden") { Active = false };
        hidden.Add(new Label("hello"));
        var kept = new Node("kept");
        Engine.Scenes.Keep(kept);
        var template = Template.Make("mould", () => new Node("draft"));
        MakeAndForget();

        var size = Assert.Single(Engine.Facts.Objects<Texture>(), o => o.Name == "found").Size;
        // 64 by 32 pixels of four bytes are 8192 bytes. Up to 500 more are allowed for the objects
        // around them.
        Assert.InRange(size, 64 * 32 * 4, 64 * 32 * 4 + 500);
        Assert.InRange(Engine.Facts.Objects<Texture>().Single(o => o.Name == "page in memory").Size, 64 * 32 * 4, 64 * 32 * 4 + 500);
        // The names are sorted, so the order in which objects are found does not matter. The
        // template's node is listed as "mould", not as "draft".
        Assert.Equal(["hidden", "kept", "mould"], Engine.Facts.Objects<Node>().Select(o => o.Name).Order());
        var label = Engine.Facts.Objects<Label>().Single();
        // A component goes by the name of its node and is found under an interface it implements
        // too.
        Assert.Contains(new ObjectFacts("hidden", "Label", label.Size), Engine.Facts.Objects<IEngineObject>());

        // The forgotten texture goes away only if the list of objects does not itself keep it
        // alive.
        GC.Collect();
        Assert.DoesNotContain(Engine.Facts.Objects<Texture>(), o => o.Name == "forgotten");
        texture.Unload();
        template.Unload();
        hidden.DestroyNow();
        Assert.DoesNotContain(Engine.Facts.Objects<Texture>(), o => o.Name == "found");
        Assert.Equal(["kept"], Engine.Facts.Objects<Node>().Select(o => o.Name));
    }

    /// <summary>
    /// Kept from being inlined, so that no reference to the texture lingers in the test's own stack
    /// frame when the collector runs.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static void MakeAndForget() => _ = new Texture("forgotten", 8, 8);

    [Fact]
    public void Without_window_and_renderer_their_facts_are_missing()
    {
        Assert.Equal(new GraphicsFacts(), Engine.Facts.Graphics);
        Assert.Null(Engine.Facts.Screen.Current);
        var device = Engine.Facts.Device;
        Assert.True(device is { ProcessorCount: > 0, MemorySize: > 0, Name: not "" });
        // The processor's frequency may differ from one reading to the next, so it is evened out
        // before the rest is compared.
        Assert.Equal(device, Engine.Facts.Device with { ProcessorFrequency = device.ProcessorFrequency });
        Engine.Facts.Quality.Set(7, applyExpensive: true);
        // Whatever number was asked for, Level must still be an index into Levels.
        Assert.Equal("Standard", Engine.Facts.Quality.Levels[Engine.Facts.Quality.Level]);
    }

    [Fact]
    public void An_installation_keeps_its_id()
    {
        var id = Engine.Facts.InstallationId;
        var folders = Engine.Folders;
        // The next engine works on the same folders, so this one is closed first.
        Engine.Dispose();
        using (var again = new Engine(new EngineSetup { Folders = folders }))
            Assert.Equal((32, id), (id.Length, again.Facts.InstallationId));
        // Only the data folder differs here, so a new id shows that the id belongs to that folder.
        using var other = new Engine(new EngineSetup { Folders = folders with { Data = folders.Temporary } });
        Assert.NotEqual(id, other.Facts.InstallationId);
    }

    [Fact]
    public void The_driver_and_the_display_are_asked_themselves()
    {
        using var window = SdlWindow.Offscreen(300, 500);
        // Declared after the window and therefore disposed before it, as the renderer draws into
        // it.
        using var renderer = new GlRenderer(window);
        Assert.True(renderer.Facts is { MaxTextureSize: >= 1024, RenderTargets: >= 1, DeviceName: not "" });
        Assert.Equal(new Vector2(300, 500), window.Facts.Size);
    }
}
