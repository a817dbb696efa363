namespace Varnlake.Procedure;

/// <summary>Everything is set up.</summary>
public sealed class ProcedurePreLoad : ProcedureBase
{
    public override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        Log.Info("预加载完成");
        ChangeState<ProcedureStarGame>(fsm);
    }
}

/// <summary>The player plays, until the game is left.</summary>
public sealed class ProcedureStarGame : ProcedureBase
{
    IFsm<IProcedureManager>? phases;

    public override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        phases = fsm;
        MsgDispatcher.AddEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
        ReportManager.Instance.StartGameModel(VireRaziModel.None);
        GameEntry.EnterGame = true;
        GlobalData.CheckNewDay();
        Game.OnGameStart();
        if (DataManagerPool.Instance.DamagedFolder is { } folder)
            ConfirmTips.ShowConfirm(new Lang("Ui.SaveDamaged").Value.Replace("XX", Breakable(folder)), "Sure", null);
        TestCommands.Add();
        LoginCtr.Instance.Init(ServerConst.ServerMyRootURL_Login_2, "");
    }

    public override void OnLeave(IFsm<IProcedureManager> fsm, bool isShutdown)
    {
        base.OnLeave(fsm, isShutdown);
        MsgDispatcher.RemoveEventListener(GlobalEventType.ReadyExitGame, OnReadyExitGame);
    }

    /// <summary>A line of it ends with the name of a folder, not in the middle of one.</summary>
    static string Breakable(string path) => path.Replace("/", "/\u200B").Replace("\\", "\\\u200B");

    void OnReadyExitGame(object[]? args)
    {
        MsgDispatcher.SendMessage(GlobalEventType.VireRaziExitLogic);
        ChangeState<ProcedureExitGame>(phases);
    }
}

/// <summary>The entry of the game shuts everything down; nothing comes after this.</summary>
public sealed class ProcedureExitGame : ProcedureBase
{
    public override void OnEnter(IFsm<IProcedureManager> fsm)
    {
        base.OnEnter(fsm);
        UserDataPrefs.OnSave();
        MsgDispatcher.SendMessage(GlobalEventType.ExitGame);
    }
}
