namespace GameFrame;

/// <summary>A row of a configuration table. Its fields carry the names of the columns.</summary>
public class BaseConfig
{
    /// <summary>A list within a list, which tables write as objects.</summary>
    public sealed class ListArrayInt { public int[] datas = []; }
    public sealed class ListArrayString { public string[] datas = []; }

    /// <summary>The key of the row, a number or a text. Rows of tables without keys have none.</summary>
    public virtual object UniqueID => throw new NotImplementedException();
}
