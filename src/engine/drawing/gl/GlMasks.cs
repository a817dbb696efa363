using Silk.NET.OpenGL;

namespace Awning;

/// <summary>The stencil buffer for masks: each mask owns one bit and lies inside the masks whose bits are below its own.</summary>
sealed class GlMasks(GL gl, GlLastFrame frame)
{
    MaskUse use = MaskUse.None;
    byte value;

    public bool AreReady => frame.HasRoomForMasks;

    public void Use(MaskUse newUse, byte newValue)
    {
        if (newUse == use && newValue == value) return;
        if (newUse == MaskUse.None) gl.Disable(EnableCap.StencilTest);
        else if (use == MaskUse.None) gl.Enable(EnableCap.StencilTest);
        if (newUse == MaskUse.None || use == MaskUse.None) frame.UseMasks(newUse != MaskUse.None);
        (use, value) = (newUse, newValue);
        // The value of a mask itself holds its own bit on top of those it lies in.
        var above = (uint)(value >> 1);
        switch (use)
        {
            case MaskUse.Inside:
            case MaskUse.Outside:
                gl.StencilFunc(use == MaskUse.Inside ? StencilFunction.Equal : StencilFunction.Notequal, value, value);
                gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
                gl.StencilMask(0);
                break;
            case MaskUse.Write:
            case MaskUse.Erase:
                gl.StencilFunc(StencilFunction.Equal, value, above);
                gl.StencilOp(StencilOp.Keep, StencilOp.Keep, use == MaskUse.Write ? StencilOp.Replace : StencilOp.Zero);
                gl.StencilMask(value ^ above);
                break;
        }
        // A mask itself leaves no color.
        var paints = use is not (MaskUse.Write or MaskUse.Erase);
        gl.ColorMask(paints, paints, paints, paints);
    }

    /// <summary>In these parts of what is drawn into there are none any more.</summary>
    public void Clear(in GlPlacement place, params ReadOnlySpan<Box> regions)
    {
        frame.UseMasks(true);
        gl.StencilMask(0xFF);
        foreach (var region in regions)
        {
            (place with { Region = region.Common(place.Region) }).Cut(gl, null);
            gl.Clear(ClearBufferMask.StencilBufferBit);
        }
        frame.UseMasks(false);
    }
}
