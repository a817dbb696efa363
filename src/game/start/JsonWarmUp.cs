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
            var tables = typeof(ConfigMgr).GetFields().Select(static field => field.FieldType);
            var classes = typeof(ConfigMgr).Assembly.GetExportedTypes().Where(static type => !type.IsAbstract).ToList();
            var records = classes.Where(static type => type.IsSubclassOf(typeof(DataManagerBase)));
            foreach (var type in tables.Concat(records))
                if (Held(type) is { } held) JsonText.Prepare(held);
            // What is said with a server about events, which the menu asks for at once.
            foreach (var type in classes.Where(IsAboutEvents)) JsonText.Prepare(type);
        });
    }

    static bool IsAboutEvents(Type type) => type.Namespace == nameof(Varnlake)
        && (type.IsSubclassOf(typeof(IResponseData)) || type.IsAssignableTo(typeof(IRequesData)));

    /// <summary>What a table has in its rows, and a part of the player's data in its file.</summary>
    static Type? Held(Type? type)
    {
        for (; type != null; type = type.BaseType)
            if (type.IsGenericType && Wrappers.Contains(type.GetGenericTypeDefinition())) return type.GetGenericArguments()[^1];
        return null;
    }
}
