namespace Varnlake;

/// <summary>Player data that is one record and is stored just so.</summary>
public abstract class RecordMode<T> : DataManagerBase where T : class, new()
{
    T? data;

    /// <summary>What older versions called the file; none if it never changed.</summary>
    protected virtual string OldKey => "";

    private protected T Data => data ??= new T();

    public override void OnInit() => UpdataData(true);

    /// <summary>A file of an older version is taken over, unless there is a newer one.</summary>
    public override string ReadLocalData()
    {
        var folder = GamePath.Instance.VireRaziDataBasePath;
        if (OldKey != "" && File.Exists($"{folder}{OldKey}.txt") && !File.Exists($"{folder}{DataKey}.txt"))
            DataHelpTool.renameFile(folder, OldKey + ".txt", DataKey + ".txt");
        return base.ReadLocalData();
    }

    public override void UpdateDataCallBack(string text)
    {
        if (!string.IsNullOrEmpty(text)) data = JsonText.ReadObject<T>(text);
        if (data != null) return;
        data = new T();
        OnSave();
    }

    protected internal override void Check(string text) => JsonText.ReadObject<T>(text);

    public override void OnSave()
    {
        if (data != null) SaveLocalData(JsonText.Write(data));
    }

    public override void OnRelease() { }

    protected override void ForgetData() => data = null;
}
