namespace GameFrame;

// Looks that parts take on and off, and what is left over.
public static partial class UIExtension
{
    const float UsualLight = 1.5f;

    // ---- gray, light and flashing

    public static void SetGray(this Image? img, bool gray = true) => Dress(img, "UIGray", gray);

    /// <summary>The whole branch; letters lose their edges with their color.</summary>
    public static void SetGray(this Node? node, bool gray = true)
    {
        foreach (var graphic in Graphics(node))
        {
            Dress(graphic, "UIGray", gray);
            foreach (var part in graphic.Node.Components)
                if (part is Outline or Shadow) part.Enabled = !gray;
        }
    }

    public static void SetGray(this Button? button, bool gray = true)
    {
        foreach (var img in Images(button)) img.SetGray(gray);
    }

    /// <summary>Gray for what lies under a mask.</summary>
    public static void SetGrayByUIMark(this Image? img, bool gray = true) => Dress(img, "UIMarkGray", gray);

    public static void SetGrayByUIMark(this Node? node, bool gray = true)
    {
        foreach (var graphic in Graphics(node)) Dress(graphic, "UIMarkGray", gray);
    }

    /// <summary>Buttons keep their color by this.</summary>
    public static void SetGrayButton(this Button? button, bool gray = true) { }

    public static void SetLight(this Image? img, bool light = true) => img.SetLight(light, UsualLight);

    public static void SetLight(this Image? img, bool light, float brightness)
    {
        Dress(img, "UILight", light);
        if (light && img.Exists()) img.Material?.SetFloat("_Bright", brightness);
    }

    public static void SetLight(this Button? button, bool light = true)
    {
        foreach (var img in Images(button)) img.SetLight(light);
    }

    public static void Setflash(this Image? img, bool flash = true) => Dress(img, "UIFlash", flash);

    public static void Setflash(this Button? button, bool flash = true)
    {
        foreach (var img in Images(button)) img.Setflash(flash);
    }

    public static void CloseAllLight(this Image? img) => Dress(img, "", false);

    // ---- others

    /// <summary>The button is touched only where its picture is.</summary>
    public static void AlphaUnClick(this Button button)
    {
        if (button.Get<Image>() is { } img) img.MinimumAlpha = 0.3f;
    }

    public static void SetAlpha<T>(this T graphic, float alpha) where T : Graphic =>
        graphic.Color = graphic.Color.WithAlpha(alpha);

    public static void Dispose<T>(this List<T> items) where T : BaseItem
    {
        foreach (var item in items) item.Dispose();
        items.Clear();
    }

    public static List<Node> GetChildrenTransform(this Node node) => [.. node.Children];

    /// <summary>One that has a font keeps it.</summary>
    public static void SetDefultFont(this Label text) => text.Font ??= Font.Default;

    /// <summary>
    /// Upper left, lower left, upper right, lower right on the screen, as far from the pivot as if that were the middle.
    /// </summary>
    public static Vector2[] GetRect4ScreenPointPoint(this RectNode rect, Camera camera)
    {
        var half = rect.Size / 2;
        return [Point(-half.X, half.Y), Point(-half.X, -half.Y), Point(half.X, half.Y), Point(half.X, -half.Y)];

        Vector2 Point(float x, float y)
        {
            var seen = camera.ToScreen(rect.ToWorld(new Vector3(x, y, 0)));
            return new Vector2(seen.X, seen.Y);
        }
    }

    /// <summary>
    /// With the material of that name, which all share, or with the plain one. Without the material it stays plain.
    /// </summary>
    static void Dress(Graphic? graphic, string material, bool on)
    {
        if (graphic.Exists()) graphic.Material = on ? Engine.Current.Bundles.BuiltIn<Material>("Materials/" + material) : null;
    }

    static IEnumerable<Graphic> Graphics(Node? node) => node.Exists() ? node.GetAllBelow<Graphic>(inactiveToo: true) : [];
    static IEnumerable<Image> Images(Button? button) => button.Exists() ? button.Node.GetAllBelow<Image>(inactiveToo: true) : [];
}
