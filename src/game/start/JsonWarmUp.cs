using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Serialization;

namespace Varnlake;

/// <summary>
/// The first text of a class takes JSON many times longer than all others. So the classes that the start reads and writes have
/// theirs on a worker thread, while the first picture stands.
/// </summary>
static class JsonWarmUp
{
    static readonly Type[] Wrappers = [typeof(ConfigTable<,>), typeof(RecordMode<>)];

    public static void Begin()
    {
        if (Engine.Current.IsHeadless) return;
        Task.Run(static () =>
        {
            foreach (var type in Classes()) WriteAndRead(type);
            DataManagerPool.WarmUp();
        });
    }

    /// <summary>Tables first, for they are read first.</summary>
    internal static IEnumerable<Type> Classes()
    {
        Type[] rows = [typeof(LangData), typeof(ImageData), typeof(EffectData), typeof(AudioData), typeof(VideoBtnData)];
        var tables = typeof(ConfigMgr).GetFields().Select(static field => Held(field.FieldType)).OfType<Type>();
        var classes = typeof(ConfigMgr).Assembly.GetExportedTypes().Where(static type => !type.IsAbstract).ToList();
        var records = classes.Where(static type => type.IsSubclassOf(typeof(DataManagerBase))).Select(Held).OfType<Type>();
        return
        [
            typeof(ProjectSetting), typeof(SetConfig), typeof(LevelSave),
            .. rows.Concat(tables).Distinct().Select(static row => typeof(UnSerialization<>).MakeGenericType(row)),
            .. records,
            // What is said with a server about events, which the menu asks for at once.
            .. typeof(IRequesData).Assembly.GetExportedTypes().Where(IsAboutEvents),
        ];
    }

    static bool IsAboutEvents(Type type) => type is { IsAbstract: false, Namespace: nameof(Varnlake) }
        && (type.IsSubclassOf(typeof(IResponseData)) || type.IsAssignableTo(typeof(IRequesData)));

    /// <summary>What a table has in its rows, and a part of the player's data in its file.</summary>
    static Type? Held(Type? type)
    {
        for (; type != null; type = type.BaseType)
            if (type.IsGenericType && Wrappers.Contains(type.GetGenericTypeDefinition())) return type.GetGenericArguments()[^1];
        return null;
    }

    internal static void WriteAndRead(Type type) =>
        typeof(JsonWarmUp).GetMethod(nameof(Prepare), BindingFlags.NonPublic | BindingFlags.Static)!
            .MakeGenericMethod(type).Invoke(null, null);

    static void Prepare<T>() where T : class
    {
        var sample = new Sample<T>();
        // Lists and maps have code of their own.
        foreach (var field in typeof(T).GetFields())
            if (field.FieldType.IsGenericType && field.FieldType.GetConstructor([]) != null)
                field.SetValue(sample.Held, Activator.CreateInstance(field.FieldType));
        if (typeof(T).IsGenericType)
        {
            var row = RuntimeHelpers.GetUninitializedObject(typeof(T).GetGenericArguments()[0]);
            typeof(T).GetMethod(nameof(UnSerialization<>.Add))!.Invoke(sample.Held, [row]);
        }
        JsonText.ReadObject<Sample<T>>(JsonText.Write(sample));
    }

    /// <summary>
    /// One that is written, and filled from that text, without its constructor: some ask for the game's time, which is none of a
    /// worker thread's business.
    /// </summary>
    sealed class Sample<T> where T : class
    {
        [JsonObjectCreationHandling(JsonObjectCreationHandling.Populate)]
        public T Held = (T)RuntimeHelpers.GetUninitializedObject(typeof(T));
    }
}
