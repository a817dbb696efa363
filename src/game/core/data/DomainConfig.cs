namespace GameFrame;

/// <summary>Kinds of server address that can be asked for.</summary>
public enum DType { RD = 1, TD = 2, RTD = 3 }

/// <summary>The servers of one service of one game.</summary>
public sealed class DomainConfig
{
    public string? id;

    /// <summary>Names of the game and of the service.</summary>
    public string? GN;
    public string BN = "";
    public string? D;
    public string? TD;
    public string? RD;
}

/// <summary>The table of server addresses.</summary>
public sealed class DomainData
{
    public List<DomainConfig> Datas = [];

    /// <summary>From the last row that fits. The kind <see cref="DType.RD"/> is not kept here: its answer is empty.</summary>
    public string GetValue(string gameName, DType kind, string businessName)
    {
        var row = kind is DType.RTD or DType.TD ? Datas.FindLast(row => row.GN == gameName && row.BN == businessName) : null;
        return (kind == DType.RTD ? row?.RD : row?.TD) ?? "";
    }
}
