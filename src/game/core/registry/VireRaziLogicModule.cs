namespace GameFrame;

/// <summary>Sets up the player's data and drives the logic controllers, in the order in which they were registered.</summary>
public sealed class VireRaziLogicModule : GameFrameModule
{
    List<IControl> controls = [];

    public override int Priority => ModulePriority.GameModuleLogicModule;

    public void RegisterLogicCtr(IControl control) => controls.Add(control);

    /// <summary>A controller may register others while it is set up; they have their turn, too.</summary>
    public void InitCtrl()
    {
        DataManagerPool.Instance.OnInit();
        for (var i = 0; i < controls.Count; i++) controls[i].OnInit();
    }

    public override void Init()
    {
        controls = [];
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
    }
}
