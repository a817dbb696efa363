using System.Runtime.InteropServices;

namespace Awning.Tests;

public class TextureTests : Pixels
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Fine_stripes_drawn_small_are_grey_whoever_has_uploaded_them(bool byWorker)
    {
        const int Side = 256;
        var stripes = Enumerable.Range(0, Side * Side).Select(i => i % 4 < 2 ? uint.MaxValue : 0xFF000000).ToArray();
        var pixels = MemoryMarshal.AsBytes<uint>(stripes).ToArray();
        var texture = new Texture("stripes", Side, Side, pixels) { HasMipmaps = true, Ready = Mipmaps.Of(Side, Side, pixels, Texture.Halvings) };
        if (byWorker)
        {
            var worker = new Thread(() => Renderer.UploadAhead(texture));
            worker.Start();
            worker.Join();
        }
        var sent = Renderer.Work.PicturesSent;
        Quad(Box.At(100, 100, Side, Side), Color.White, new DrawCommand { Texture = texture });
        var picture = Draw();

        for (var x = 110; x < 340; x += 10) Same(new Color(0.5f, 0.5f, 0.5f), At(picture, x, 200));
        Assert.Equal(byWorker ? 0 : 1, Renderer.Work.PicturesSent - sent);
    }
}
