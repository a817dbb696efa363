namespace Varnlake;

/// <summary>Player data that is one record and is stored just so.</summary>
public abstract class RecordMode<T> : DataManagerBase where T : class, new()
{
    T? data;

    private protected T Data => data ??= new T();

    public override void OnInit() => UpdataData(true);

    public override void UpdateDataCallBack(string text)
    {
        if (!string.IsNullOrEmpty(text)) data = JsonText.ReadObject<T>(text);
        if (data != null) return;
        data = new T();
        OnSave();
    }

    public override void OnSave()
    {
        if (data != null) SaveLocalData(JsonText.Write(data));
    }

    public override void OnRelease() { }

    protected override void ForgetData() => data = null;
}
