namespace Awning;

/// <summary>Toggles of which one is on. The one that goes off tells its listeners first, then the one that goes on.</summary>
public sealed class ToggleGroup : Component
{
    [Saved] List<Toggle> members = [];

    /// <summary>None only as long as no member was ever switched on.</summary>
    public Toggle? On
    {
        get
        {
            foreach (var toggle in members)
                if (toggle.Exists() && toggle.IsOn) return toggle;
            return null;
        }
    }

    /// <summary>One that is on gives way to the one that was on before it came.</summary>
    internal void Join(Toggle toggle)
    {
        if (members.Contains(toggle)) return;
        if (toggle.IsOn && On != null) toggle.SwitchOffQuietly();
        members.Add(toggle);
    }

    internal void Leave(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOffOthers(Toggle on)
    {
        // A listener may have switched on another one meanwhile: the rest is then up to that.
        for (var i = 0; i < members.Count && on.IsOn; i++)
            if (members[i] != on && members[i].Exists() && members[i].IsOn) members[i].SwitchOff();
    }
}
