using System.Reflection;

namespace GameFrame;

/// <summary>All parts of the player's data, one of each class.</summary>
public sealed partial class DataManagerPool
{
    Dictionary<Type, DataManagerBase>? models;

    public static DataManagerPool Instance => RunningGame.Get<DataManagerPool>();

    sealed class State
    {
        public bool IsStorageDisabled;
    }

    static State My => RunningGame.Get<State>();

    /// <summary>On while a login is under way. Preferences are not stored either.</summary>
    internal static bool IsStorageDisabled { get => My.IsStorageDisabled; private set => My.IsStorageDisabled = value; }

    /// <summary>In the order in which they were made.</summary>
    internal IReadOnlyCollection<DataManagerBase> Models => models == null ? [] : models.Values;

    public void OnInit()
    {
        IsStorageDisabled = false;
        models = Begin();
        if (Utility.AssemblyUtility.LoadGameCodeModule() is { } module) CreateModels(module);
        CLog.GameModelLog("初始化DataManagerPool完成");
    }

    /// <summary>Makes every class that is declared for the running game.</summary>
    internal void CreateModels(Assembly module)
    {
        foreach (var type in module.GetExportedTypes())
        {
            if (!type.IsSubclassOf(typeof(DataManagerBase))) continue;
            if (type.GetCustomAttribute<ModelRegister>() is not { } register) continue;
            if (register.GameName != AppSetting.VireRaziName) continue;
            var model = (DataManagerBase)Activator.CreateInstance(type)!;
            model.AutoSyn = register.AutoSyn;
            model.OnInit();
            models![type] = model;
        }
    }

    public T? GetModel<T>() where T : DataManagerBase => (T?)GetModel(typeof(T));

    public DataManagerBase? GetModel(Type? type)
    {
        if (type == null) CLog.Error("类型为null");
        else if (models?.GetValueOrDefault(type) is { } model) return model;
        else CLog.Warning("未找到[" + type.FullName + "]数据管理器");
        return null;
    }

    public void AddModel<T>(T model) where T : DataManagerBase
    {
        models ??= Begin();
        if (models.TryAdd(typeof(T), model)) model.OnInit();
        else CLog.Error("已添加过数据管理器:" + model);
    }

    public void SaveData()
    {
        if (IsStorageDisabled) CLog.Warning("数据存储功能被禁用了");
        else
            foreach (var model in Models) Guard("保存数据", model, model.OnSave);
    }

    public void OnRelease()
    {
        IsStorageDisabled = false;
        SaveData();
        foreach (var model in Models) model.OnRelease();
        models = null;
    }

    /// <summary>Called by the login whenever it begins or ends.</summary>
    public static void SetGlobalStorageDisabled(bool disabled)
    {
        Log.Warning(disabled ? "禁用数据全局存储" : "激活数据全局存储");
        if (disabled && !IsStorageDisabled) Instance.SaveBeforeLogin();
        IsStorageDisabled = disabled;
    }

    /// <summary>Data from the server, for every model of that key. One that cannot read it keeps what it has.</summary>
    public void OnServerData(string dataKey, string? text)
    {
        CLog.GameModelLog("接收到服务器回传数据Key[" + dataKey + "] Info[" + text?.Length + "]");
        if (string.IsNullOrEmpty(text)) return;
        foreach (var model in Models)
            if (model.DataKey == dataKey) Guard("接收数据", model, () => model.TakeServerData(text));
    }

    /// <summary>Sends what these keys hold now. Files and versions stay.</summary>
    public void UploadChangedData(IEnumerable<string> dataKeys)
    {
        foreach (var key in dataKeys)
        {
            if (Models.FirstOrDefault(model => model.DataKey == key) is not { } model) continue;
            CLog.GameModelLog("Login:账号数据同步 ------需要上传数据[" + key + "]");
            Guard("保存数据", model, model.Upload);
        }
    }

    /// <summary>As a new player.</summary>
    internal void BeginAnew(IEnumerable<DataManagerBase> models)
    {
        foreach (var model in models) Guard("保存数据", model, model.BeginAnew);
    }

    /// <summary>Goes on with the data of another account. What is in memory is saved for its owner.</summary>
    /// <param name="userId">Empty for nobody.</param>
    internal void ChangeAccount(string userId)
    {
        SaveAccountData();
        GlobalData.LoginUserID = userId;
        GamePath.Instance.ReshVireRaziDataPath();
        Transact(() =>
        {
            foreach (var model in Models)
                if (model.AutoSyn) Guard("读取数据", model, model.ChangeOwner);
        });
    }

    /// <summary>All that belongs to the account is on the disk.</summary>
    internal bool IsAccountWritten => Models.All(static model => model.IsWritten || !model.AutoSyn);

    /// <summary>Everything that belongs to the account, also during a login.</summary>
    internal void SaveAccountData() => Transact(() =>
    {
        foreach (var model in Models)
            if (model.AutoSyn) Guard("保存数据", model, model.OnSave);
    });

    /// <summary>Nothing is written until the login ends: whoever quits meanwhile keeps what they had at this point.</summary>
    void SaveBeforeLogin()
    {
        foreach (var model in Models) model.ForgetLastSave();
        UserDataPrefs.OnSave();
        SaveData();
    }

    /// <summary>A model that fails does not keep the others from their turn.</summary>
    static void Guard(string what, DataManagerBase model, Action action)
    {
        try { action(); }
        catch (Exception error) { Log.Error(what + "[" + model.DataKey + "]时发生异常=" + error); }
    }
}
