/*
 * Draws textures made in memory through a renderer and checks colors read back from the picture,
 * the number of pictures sent, memory in use and alpha. A test queues a quad with Quad, and Draw
 * then renders it, so whatever the texture needs must be set up before Draw. The striped patterns
 * are chosen so that a sharp picture shows strong contrast and an averaged one shows gray.
 */
using System.Runtime.InteropServices;

namespace Awning.Tests;

public class TextureTests : Pixels
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Fine_stripes_drawn_small_are_gray_whoever_has_uploaded_them(bool byWorker)
    {
        const int Side = 256;
        // Two white pixels, then two black ones. As 256 divides by 4, each row begins alike and
        // the stripes run straight down.
        var stripes = Enumerable.Range(0, Side * Side).Select(i => i % 4 < 2 ? uint.MaxValue : 0xFF000000).ToArray();
        var pixels = MemoryMarshal.AsBytes<uint>(stripes).ToArray();
        var texture = new Texture("stripes", Side, Side, pixels) { HasMipmaps = true, Ready = Mipmaps.Of(Side, Side, pixels, Texture.Halvings) };
        if (byWorker)
        {
            var worker = new Thread(() => Renderer.UploadAhead(texture));
            worker.Start();
            // The upload has to be over before the counter is read below.
            worker.Join();
        }
        // Read after the worker's upload, so the difference covers the drawing alone: 0 if the
        // worker has sent the picture, 1 if drawing had to.
        var sent = Renderer.Work.PicturesSent;
        Quad(Box.At(100, 100, Side, Side), Color.White, new DrawCommand { Texture = texture });
        var picture = Draw();

        for (var x = 110; x < 340; x += 10) Same(new Color(0.5f, 0.5f, 0.5f), At(picture, x, 200));
        Assert.Equal(byWorker ? 0 : 1, Renderer.Work.PicturesSent - sent);
    }

    [Fact]
    public void A_picture_that_was_read_for_a_small_window_is_sharp_once_that_has_grown()
    {
        const int Side = 64;
        // Stripes one pixel wide: any averaging of neighbors wipes them out, so contrast tells
        // which size of the picture was drawn.
        var stripes = Enumerable.Range(0, Side * Side).Select(i => i % 2 == 0 ? uint.MaxValue : 0xFF000000).ToArray();
        var pixels = MemoryMarshal.AsBytes<uint>(stripes).ToArray();
        var ready = Mipmaps.Of(Side, Side, pixels, Texture.Halvings);
        // The pixels come from a function, so they can be asked for again once the prepared sizes
        // in Ready are too small.
        var texture = new Texture("stripes", Side, Side, () => pixels) { HasMipmaps = true, Ready = ready };
        // Five pixels of the game for each of the picture.
        Quad(Box.At(100, 100, Side * 5, Side * 5), Color.White, new DrawCommand { Texture = texture });
        // The 100 places span 20 pixels of the picture at five each, so light and dark stripes are
        // both among them.
        float Contrast(Texture picture)
        {
            var seen = Enumerable.Range(0, 100).Select(i => At(picture, 200 + i, 200).R).ToArray();
            return seen.Max() - seen.Min();
        }
        Assert.InRange(Contrast(Draw()), 0, .1f);
        // Only the window changes. The quad queued above is drawn again with the same texture.
        Screen.WindowSize = new Vector2(600, 1067);
        Assert.InRange(Contrast(Draw()), .7f, 1);
    }

    [Fact]
    public void Once_a_picture_of_a_bundle_is_on_the_card_none_of_its_bytes_stay()
    {
        const int Side = 1024;
        var path = Path.GetTempFileName();
        // The noise is made in a function of its own, so that its 4 MB array is not held by the
        // test while memory is measured.
        void Write()
        {
            var noise = new byte[Side * Side * 4];
            new Random(1).NextBytes(noise);
            File.WriteAllBytes(path, new BundleWriter("noise").Add(new Texture("noise", Side, Side, noise)).ToBytes());
        }
        BundleContent Read() => BundleContent.Read(path, 0).Upload(Renderer);
        Write();
        // What the first one leaves behind by way of code and buffers is no matter.
        Read();
        var before = GC.GetTotalMemory(forceFullCollection: true);
        var content = Read();
        // The picture has 4 MB of pixels and the range allows 1 MB either way, so a copy left in
        // managed memory would show.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - before, -Side * Side, Side * Side);
        // Without this the collector might take the content before the measurement, and the test
        // would pass for the wrong reason.
        GC.KeepAlive(content);
        File.Delete(path);
    }

    [Fact]
    public void What_of_a_picture_is_touched_is_known_without_reading_it_again()
    {
        const int Side = 64;
        var half = Enumerable.Range(0, Side * Side).Select(i => i % Side < Side / 2 ? 0 : uint.MaxValue).ToArray();
        var pixels = MemoryMarshal.AsBytes<uint>(half).ToArray();
        // Reading the pixels throws, so the alpha can only come from what was prepared in Ready.
        var texture = new Texture("half", Side, Side, () => throw new InvalidOperationException("It is read again."))
        {
            Ready = Mipmaps.Of(Side, Side, pixels, Texture.Halvings),
        };
        Quad(Box.At(100, 100, Side, Side), Color.White, new DrawCommand { Texture = texture });
        Draw();

        // Column 10 lies in the left half, which is clear, and column 50 beyond the middle at 32,
        // which is opaque.
        Assert.Equal(0, texture.AlphaAt(10, 20));
        Assert.Equal(1, texture.AlphaAt(50, 20));
    }
}
