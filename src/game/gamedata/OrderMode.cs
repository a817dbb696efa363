namespace Varnlake;

/// <summary>Somebody in a ranking.</summary>
public sealed class SortPerson
{
    public string name = "You";

    /// <summary>The flag.</summary>
    public int area;
}

/// <summary>What is kept of the player among others.</summary>
public sealed class SortData
{
    public SortPerson localPerson = new();
    public bool hasChangeName;
}

/// <summary>The player as others see them, by name and flag.</summary>
[ModelRegister("Varnlake")]
public sealed class OrderMode : DataManagerBase
{
    SortData? data;

    SortData Data => data ??= new SortData();

    public SortPerson LocalPerson => Data.localPerson;

    /// <summary>The player has chosen a name. Kept with the next save.</summary>
    public bool HasChangeName { get => Data.hasChangeName; set => Data.hasChangeName = value; }

    public override void OnInit() => UpdataData(true);

    public override void UpdateDataCallBack(string text)
    {
        if (!string.IsNullOrEmpty(text)) data = JsonText.ReadObject<SortData>(text);
        if (data != null) return;
        data = new SortData();
        OnSave();
    }

    public override void OnSave()
    {
        if (data != null) SaveLocalData(JsonText.Write(data));
    }

    public override void OnRelease() { }

    protected override void ForgetData() => data = null;
}
