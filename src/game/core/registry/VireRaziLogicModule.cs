namespace GameFrame;

/// <summary>Sets up the player's data and drives the logic controllers, in the order in which they were registered.</summary>
public sealed class VireRaziLogicModule : GameFrameModule
{
    List<IControl> controls = [];
    int ready;

    public override int Priority => ModulePriority.GameModuleLogicModule;

    public void RegisterLogicCtr(IControl control) => controls.Add(control);

    /// <summary>
    /// A controller may register others while it is set up; they have their turn, too. Called again after a failure it goes on
    /// with the one that has failed: those before it listen to messages already, and would answer each of them twice.
    /// </summary>
    public void InitCtrl()
    {
        if (ready == 0) DataManagerPool.Instance.OnInit();
        for (; ready < controls.Count; ready++) controls[ready].OnInit();
    }

    public override void Init()
    {
        (controls, ready) = ([], 0);
        Ready();
    }

    public override void Start() { }

    public override void Update(float elapse, float realElapse)
    {
        foreach (var control in controls) control.Updata(elapse, realElapse);
    }

    public override void Shutdown()
    {
        DataManagerPool.Instance.OnRelease();
        foreach (var control in controls) control.OnDispose();
        controls.Clear();
        ready = 0;
    }
}
