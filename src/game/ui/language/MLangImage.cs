namespace GameFrame;

/// <summary>Binds the image beside it to a picture that differs from language to language.</summary>
public sealed class MLangImage : Component, IUILang
{
    [Saved] string key = "";

    /// <summary>Makes the image as large as its picture.</summary>
    public bool autoSetSize = true;

    public string Key
    {
        get => key;
        set
        {
            if (value == key) return;
            key = value;
            if (IsAttached) Apply();
        }
    }

    /// <summary>Kept for whoever sets it; the picture does not depend on it.</summary>
    public string Value { get; set; } = "";

    public Image? Target => Get<Image>();

    public void Refresh()
    {
        var data = Find();
        CLog.LogByColor(1, 0, 0, 1, $"str0:{data[0]} str1:{data[1]}");
        Apply();
    }

    protected override void OnStarted() => Apply();

    IReadOnlyList<string> Find() => GameFrameEntry.GetModule<LangModule>().GetImageData(key);

    /// <summary>A key without a picture leaves the one that is there.</summary>
    void Apply()
    {
        if (Find() is [var sprite, { Length: > 0 } atlas, ..]) Target.SetSprite(sprite, atlas, autoSetSize);
    }
}
