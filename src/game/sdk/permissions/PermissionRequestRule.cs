using System.Globalization;

namespace KVNSDK.Permission;

/// <summary>Says when the player has settled in so far that a permission may be asked for, and asks.</summary>
public abstract class PermissionRequestRule
{
    /// <summary>Visits to the home screen.</summary>
    protected int needOpenUICount = 2;

    /// <summary>Seconds of play.</summary>
    protected float needGameTimes = 60;

    /// <summary>Off: it never asks by itself.</summary>
    protected bool isNeedRequestPermission;

    /// <summary>Of several that are due the highest asks.</summary>
    public virtual int Priority => 0;

    public abstract bool CheckCondition(int openUICount, float gameTimes);
    public abstract void RequestPermission();

    /// <summary>The player wants it.</summary>
    public virtual void ActivelyRequestPermission() { }

    /// <summary>Takes both numbers from a text such as "3_120.5".</summary>
    public bool ParsingParams(string text)
    {
        var parts = text.Split('_');
        if (parts.Length != 2)
        {
            CLog.SdkLog($"解析[{text}]参数失败，参数格式错误=");
            return false;
        }
        try
        {
            needOpenUICount = int.Parse(parts[0], CultureInfo.InvariantCulture);
            needGameTimes = float.Parse(parts[1], CultureInfo.InvariantCulture);
            return true;
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            CLog.SdkLog($"解析参数失败，解析[{text}]时发生了异常{error}");
            return false;
        }
    }

    /// <summary>Both numbers as <see cref="ParsingParams"/> reads them.</summary>
    protected string Params => string.Create(CultureInfo.InvariantCulture, $"{needOpenUICount}_{needGameTimes}");

    protected bool IsSettledIn(int openUICount, float gameTimes) => openUICount >= needOpenUICount && gameTimes >= needGameTimes;
}
