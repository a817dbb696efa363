/*
 * Locates and caches assemblies, turns pixels into centimetres or inches and bytes into text, and
 * builds formatted strings; the three nested classes work independently. The conversions depend on
 * an order: a positive ScreenDpi has to be written through its ref property first, or they throw.
 * Loaded assemblies are shared by the whole process, while each thread formats with its own
 * builder.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;

namespace GameFrame;

/// <summary>The game's code module, screen units and text building.</summary>
public static class Utility
{
    public static class AssemblyUtility
    {
        static readonly ConcurrentDictionary<string, Assembly> Loaded = [];

        /// <summary>The module that holds the game's types, its data models among them.</summary>
        public static Assembly? LoadGameCodeModule()
        {
            var name = typeof(Utility).Assembly.GetName().Name!;
            try
            {
                // Only a missing, unreadable or malformed assembly ends as a logged null; other
                // exceptions reach the caller.
                return LoadAssembly(name);
            }
            catch (Exception error) when (error is IOException or BadImageFormatException)
            {
                Log.Error($"{name}: {error.Message}");
                return null;
            }
        }

        /// <summary>
        /// A load that throws stores nothing, so the next call with that name tries again.
        /// </summary>
        public static Assembly LoadAssembly(string name) => Loaded.GetOrAdd(name, Assembly.Load);
    }

    public static class Converter
    {
        sealed class State
        {
            public float ScreenDpi;
        }

        static State My => RunningGame.Get<State>();

        const float CentimetersPerInch = 2.54f;

        /// <summary>Dots per inch; 0 until the start-up has asked the screen.</summary>
        public static ref float ScreenDpi => ref My.ScreenDpi;

        /// <summary>
        /// At 96 dots per inch, 192 pixels give 192 * 2.54 / 96 = 5.08 centimetres.
        /// </summary>
        public static float GetCentimetersFromPixels(float pixels) => pixels * CentimetersPerInch / KnownDpi;
        public static float GetInchesFromPixels(float pixels) => pixels / KnownDpi;

        public static string GetStringFromBytes(byte[]? bytes) =>
            bytes == null ? throw new GameFrameException("Bytes is invalid.") : Encoding.UTF8.GetString(bytes);

        /// <summary>
        /// Zero, negative and NaN all fail the comparison, so no conversion divides by them.
        /// </summary>
        static float KnownDpi => ScreenDpi > 0 ? ScreenDpi : throw new GameFrameException("You must set screen DPI first.");
    }

    public static class Text
    {
        // The debugger builds hundreds of lines a frame.
        [ThreadStatic] static StringBuilder? builder;

        public static string Format(string? format, object? arg0) => Build(format, [arg0]);
        public static string Format(string? format, object? arg0, object? arg1) => Build(format, [arg0, arg1]);
        public static string Format(string? format, object? arg0, object? arg1, object? arg2) =>
            Build(format, [arg0, arg1, arg2]);

        public static string Format(string? format, params object?[]? args) =>
            Build(format, args ?? throw new GameFrameException("Args is invalid."));

        public static string GetFullName(Type type, string? name) =>
            string.IsNullOrEmpty(name) ? type.FullName! : $"{type.FullName}.{name}";

        static string Build(string? format, ReadOnlySpan<object?> args)
        {
            if (format == null) throw new GameFrameException("Format is invalid.");
            // Made here and not in an initializer, because a ThreadStatic field's initializer runs
            // on one thread only and the others would find null.
            builder ??= new StringBuilder(1024);
            // Clearing first also drops what a call that threw halfway through formatting left
            // behind.
            return builder.Clear().AppendFormat(null, format, args).ToString();
        }
    }
}
