using System.Reflection;
using GameFrame.Tools;

namespace Varnlake;

/// <summary>Chance, lists and files, as the player's data and the play field need them.</summary>
public static class DataHelpTool
{
    /// <summary>The degree at which as many items change places as there are.</summary>
    public const int WellMixed = 20;

    /// <summary>The upper bound is never drawn.</summary>
    public static int Range(int min, int max) => Utils.Random(min, max);

    /// <summary>The same items in any order.</summary>
    public static List<T> RangeList<T>(List<T> list) => RangeList(list, Engine.Current.Random);

    public static List<T> RangeList<T>(IEnumerable<T> list, RandomSource chance)
    {
        var mixed = list.ToList();
        for (var left = mixed.Count; left > 1; left--) Swap(mixed, left - 1, chance.Range(0, left));
        return mixed;
    }

    /// <param name="degree">From 0, which leaves the order as it is, to <see cref="WellMixed"/>.</param>
    public static List<T> RangeList<T>(List<T> list, int degree) => RangeList(list, degree, Engine.Current.Random);

    public static List<T> RangeList<T>(IEnumerable<T> list, int degree, RandomSource chance)
    {
        var mixed = list.ToList();
        for (var swaps = mixed.Count * degree / WellMixed; swaps > 0; swaps--)
            Swap(mixed, chance.Range(0, mixed.Count), chance.Range(0, mixed.Count));
        return mixed;
    }

    public static List<T> ReverseList<T>(List<T> list) => [.. Enumerable.Reverse(list)];

    public static void Swap<T>(List<T> list, int i, int j) => (list[i], list[j]) = (list[j], list[i]);

    /// <summary>An offer of three: two of the first kind and one of the second, or what there is of them.</summary>
    public static List<T> DrawThree<T>(List<T> first, List<T> second)
    {
        var offer = RangeList(first).Take(second.Count > 0 ? 2 : 3).ToList();
        return [.. offer, .. RangeList(second).Take(3 - offer.Count)];
    }

    /// <summary>By name, in the order in which the names come first.</summary>
    public static Dictionary<string, List<T>> GetSortDic<T>(List<T> list) where T : Component =>
        list.GroupBy(item => item.Node.Name).ToDictionary(group => group.Key, group => group.ToList());

    /// <summary>Those of one name next to each other.</summary>
    public static List<T> GetSortList<T>(List<T> list) where T : Component =>
        [.. list.GroupBy(item => item.Node.Name).SelectMany(group => group)];

    /// <summary>Fills a table with the rows of another one. Columns go by their names.</summary>
    public static void ReplaceConfig<TKey, TTo, TFrom>(Dictionary<TKey, TTo> target, Dictionary<TKey, TFrom> source)
        where TKey : notnull where TTo : BaseConfig where TFrom : BaseConfig
    {
        target.Clear();
        foreach (var (key, row) in source) target.Add(key, ReplaceConfig<TTo, TFrom>(null, row));
    }

    /// <param name="template">Only says which kind of row is wanted.</param>
    public static TTo ReplaceConfig<TTo, TFrom>(TTo? template, TFrom record) where TTo : BaseConfig where TFrom : BaseConfig =>
        ConfigRead.IsUserJsonUtility ? JsonText.ReadObject<TTo>(JsonText.Write(record))! : CopyByPlace<TTo>(record);

    /// <summary>Without names the first value goes to the first field, and so on; what is of another kind is left out.</summary>
    static TTo CopyByPlace<TTo>(BaseConfig record)
    {
        var copy = Activator.CreateInstance<TTo>();
        foreach (var (to, from) in Fields(typeof(TTo)).Zip(Fields(record.GetType())))
            if (to.FieldType == from.FieldType) to.SetValue(copy, from.GetValue(record));
        return copy;

        // Those of the base come first, like the key of a row.
        static IEnumerable<FieldInfo> Fields(Type type) => JsonTools.PublicFields(type).OrderBy(field => field.DeclaringType == type);
    }

    /// <summary>Takes the place of a file that has the new name already.</summary>
    /// <param name="folder">With "/" at its end.</param>
    public static void renameFile(string folder, string oldName, string newName)
    {
        if (oldName == newName) return;
        var isTaken = File.Exists(folder + newName);
        File.Move(folder + oldName, folder + newName, overwrite: true);
        if (isTaken) CLog.Log("重命名成功！");
    }

    /// <summary>Text in a color, for labels that read such marks.</summary>
    public static string AddColor(string text, float r, float g, float b, float a) =>
        $"<color=#{Channel(r)}{Channel(g)}{Channel(b)}{Channel(a)}>{text}</color>";

    /// <summary>Nothing is loaded for a picture that is there already.</summary>
    public static void SetSprite(Image image, string spriteName, string atlasName)
    {
        if (image.Sprite?.Name != spriteName) image.SetSprite(spriteName, atlasName);
    }

    static string Channel(float value) => ((int)MathF.Round(Math.Clamp(value, 0, 1) * 255)).ToString("X2");
}
