/*
 * Keeps ints, floats and texts in three dictionaries, loaded from one JSON file when the object is
 * made. Changes stay in memory and raise a flag; Save writes the whole file if the flag is up and
 * then lowers it. Setting a key clears it from all three dictionaries first, so a later value of
 * another kind replaces the earlier one.
 */
using System.Text;

namespace Awning;

/// <summary>Small values that outlive the program, by key. Written when told to and at the end.</summary>
public sealed class SavedValues
{
    sealed class Stored
    {
        public Dictionary<string, int> Ints = [];
        public Dictionary<string, float> Floats = [];
        public Dictionary<string, string> Texts = [];
    }

    readonly string path;
    readonly Stored stored;
    bool changed;

    public SavedValues(string path)
    {
        this.path = path;
        // A null result starts with empty values, and the getters then answer with their
        // fallbacks.
        stored = SafeFile.Read(path, static bytes => JsonText.ReadObject<Stored>(Encoding.UTF8.GetString(bytes))!,
            e => Log.Warning($"Settings can't be read: {e.Message}")) ?? new Stored();
    }

    public int GetInt(string key, int otherwise = 0) => stored.Ints.GetValueOrDefault(key, otherwise);
    public float GetFloat(string key, float otherwise = 0) => stored.Floats.GetValueOrDefault(key, otherwise);
    public string GetText(string key, string otherwise = "") => stored.Texts.GetValueOrDefault(key, otherwise);

    public void Set(string key, int value) => Set(stored.Ints, key, value);
    public void Set(string key, float value) => Set(stored.Floats, key, value);
    public void Set(string key, string value) => Set(stored.Texts, key, value);

    public bool Has(string key) =>
        stored.Ints.ContainsKey(key) || stored.Floats.ContainsKey(key) || stored.Texts.ContainsKey(key);

    /// <summary>
    /// The single | runs all three removals, where || would stop at the first hit. |= keeps an
    /// earlier unsaved change marked.
    /// </summary>
    public void Delete(string key) => changed |= stored.Ints.Remove(key) | stored.Floats.Remove(key) | stored.Texts.Remove(key);

    /// <summary>A failure is written to the log; the values stay for the next try.</summary>
    public void Save()
    {
        if (!changed) return;
        try
        {
            SafeFile.Write(path, JsonText.Write(stored));
            changed = false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Exception(e, "settings"); }
    }

    void Set<T>(Dictionary<string, T> values, string key, T value)
    {
        // An equal value of the same kind leaves the flag as it was, so it causes no write.
        if (values.TryGetValue(key, out var old) && Equals(old, value)) return;
        // One value a key: the kind that was written last.
        Delete(key);
        // After Set("a", 3), Set("a", 0.5f) finds no float, removes the int and stores 0.5;
        // GetInt("a") then gives its fallback.
        values[key] = value;
        changed = true;
    }
}
