namespace GameFrame;

// Buttons answer with a sound before anything else happens.
public abstract partial class UIObject
{
    protected internal static void OnClick(Button button, Action action) => button.AddClick(() =>
    {
        ClickSound();
        action();
    });

    /// <summary>The player has chosen: whatever else is pressed comes too late.</summary>
    protected bool IsDecided { get; private set; }

    protected void Decide(Action action)
    {
        if (IsDecided) return;
        IsDecided = true;
        action();
    }

    protected static void ClickSound() => PlaySound(Varnlake.AudioParams.ButtonClick);

    /// <summary>Beside whatever else is heard.</summary>
    protected static void PlaySound(int sound) => UIAudioManager.PlaySound(sound);

    protected static EffectModule Effects => GameFrameEntry.GetModule<EffectModule>();

    /// <summary>The text of a key in the player's language.</summary>
    protected static string Lang(string key) => GameFrameEntry.GetModule<LangModule>().Get(key);

    /// <summary>Some languages write the colon in a way of their own.</summary>
    protected static string Pair(string name, object value) => Lang("Ui.Pair").Replace("XX", name).Replace("YY", $"{value}");
}
