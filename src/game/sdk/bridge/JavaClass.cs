using System.Globalization;
using System.Runtime.CompilerServices;

namespace GameFrame;

/// <summary>
/// One class of the platform. A method of the game calls the one of its own name there, in a line:
/// <c>public bool IsAppInstalled(int id) => GameActHelper.Ask&lt;bool&gt;([id]);</c>
/// </summary>
/// <param name="name">As the platform calls it.</param>
/// <param name="log">Where its calls are written.</param>
public sealed class JavaClass(string name, Action<object?[]> log)
{
    /// <summary>The neutral answer when the platform is switched off or not there.</summary>
    /// <param name="arguments">In the order of the platform's own method.</param>
    /// <param name="isLogged">False for what is asked all the time, and for what nobody else should read.</param>
    /// <param name="names">Left out: the compiler writes the arguments here.</param>
    /// <param name="method">Left out: the compiler writes the caller here.</param>
    public T? Ask<T>(
        object?[]? arguments = null, bool isLogged = true,
        [CallerArgumentExpression(nameof(arguments))] string names = "", [CallerMemberName] string method = "")
    {
        if (AppSetting.IsIgnoreSDK) return default;
        var answer = Engine.Current.Platform.Call<T>(name, NameThere(method), arguments ?? []);
        if (isLogged) log([new Line(NameThere(method), names, arguments, answer, HasAnswer: true)]);
        return answer;
    }

    /// <summary>The same for methods without an answer. Some answer later, to a receiver of their own.</summary>
    public void Tell(
        object?[]? arguments = null, bool isLogged = true,
        [CallerArgumentExpression(nameof(arguments))] string names = "", [CallerMemberName] string method = "")
    {
        if (AppSetting.IsIgnoreSDK) return;
        Engine.Current.Platform.Call(name, NameThere(method), arguments ?? []);
        if (isLogged) log([new Line(NameThere(method), names, arguments, null, HasAnswer: false)]);
    }

    /// <summary>Methods begin with a small letter there, but for one.</summary>
    static string NameThere(string method) =>
        method == "IsPocoTestStatic" ? method : char.ToLowerInvariant(method[0]) + method[1..];

    /// <summary>Put into words only when somebody reads it.</summary>
    readonly record struct Line(string Method, string Names, object?[]? Arguments, object? Answer, bool HasAnswer)
    {
        public override string ToString()
        {
            var names = Names.Trim('[', ']').Split(", ");
            var given = string.Concat((Arguments ?? []).Select((value, i) => $"{names[i]}[{Text(value)}]"));
            return HasAnswer ? $"调用安卓{Method}:: {given} 返回值为：[{Text(Answer)}]" : $"调用安卓{Method}: {given}";
        }

        static string? Text(object? value) =>
            value is int[] list ? string.Join(',', list) : Convert.ToString(value, CultureInfo.InvariantCulture);
    }
}
