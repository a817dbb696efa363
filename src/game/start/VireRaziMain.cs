using System.Collections;
using Varnlake.Procedure;

namespace Varnlake;

/// <summary>The entry of the game, in its first scene: everything starts and ends here.</summary>
public sealed class VireRaziMain : GameEntry
{
    protected override void OnCreated() => Begin();

    protected override void OnCoreReady() => StartCoroutine(OpenLoading());

    IEnumerator OpenLoading()
    {
        Log.Info("OpenLoadingUI");
        yield return null;
        LoadConfig();
        // What the player sees next is read while the tables are taken in.
        GameFrameEntry.GetModule<ResourcesModule>().LoadPrefab("UI/MainMenu/LoadUI", null);
    }

    protected override void OnConfigLoaded(ResourcesInfo resources)
    {
        Tables.Initialize(resources);
        EnterLogic();
    }

    protected override void Register()
    {
        GameFrameEntry.GetModule<ProcedureManager>().Register(new ProcedurePreLoad(), new ProcedureStarGame(), new ProcedureExitGame());
        var logic = GameFrameEntry.GetModule<VireRaziLogicModule>();
        logic.RegisterLogicCtr(ToastAnim.I);
        logic.RegisterLogicCtr(RankControl.I);
        logic.RegisterLogicCtr(Game);
        logic.RegisterLogicCtr(ActControl.I);
        logic.RegisterLogicCtr(SceneObjectPoolControl.I);
    }

    protected override void StartGame() => GameFrameEntry.GetModule<ProcedureManager>().StartProcedure<ProcedurePreLoad>();

    /// <summary>While a login is under way nothing can be saved.</summary>
    protected override void OnEnding()
    {
        LoginCtr.Instance.Dispose();
        BoxContent.Instance?.Save(atOnce: true);
    }
}
