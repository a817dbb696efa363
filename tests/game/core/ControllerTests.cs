/*
 * Checks the life of controllers in VireRaziLogicModule: registered, initialized by InitCtrl,
 * updated, and disposed at shutdown. The controllers write each call into one static list, and the
 * tests compare its whole order. The list is static because controllers are made without arguments
 * and could not be handed one; the constructor empties it for each test.
 */
namespace Varnlake.Tests.Core;

public sealed class ControllerTests : SavedGameTest
{
    static readonly List<string> Calls = [];

    public ControllerTests() => Calls.Clear();

    abstract class Writer<T> : ControlBase<T>, IControl where T : class, new()
    {
        public bool ActiveUpdate { get; set; }
        public virtual void OnInit() => Calls.Add($"init {GetType().Name}");
        public void Updata(float elapse, float realElapse) => Calls.Add($"{GetType().Name} {elapse} {realElapse}");
        public void OnDispose() => Calls.Add($"dispose {GetType().Name}");
    }

    sealed class First : Writer<First>
    {
        public override void OnInit()
        {
            base.OnInit();
            // Registers another controller while InitCtrl is still going through them; the
            // newcomer must be initialized in the same run.
            GameFrameEntry.GetModule<VireRaziLogicModule>().RegisterLogicCtr(Second.I);
        }
    }

    sealed class Second : Writer<Second>;

    sealed class Late : Writer<Late>
    {
        public static bool IsReady;

        public override void OnInit()
        {
            // The call is noted before the failure, so each try leaves its own entry.
            base.OnInit();
            if (!IsReady) throw new ContentException("A table is damaged.");
        }
    }

    [Fact]
    public void Another_try_goes_on_with_the_controller_that_has_failed()
    {
        Late.IsReady = false;
        var logic = Started<VireRaziLogicModule>();
        logic.RegisterLogicCtr(Second.I);
        logic.RegisterLogicCtr(Late.I);
        Assert.Throws<ContentException>(logic.InitCtrl);
        Late.IsReady = true;
        logic.InitCtrl();
        // The second InitCtrl leaves out Second, which is done, and begins with Late, which threw;
        // a restart from the front would list Second twice.
        Assert.Equal(["init Second", "init Late", "init Late"], Calls);
    }

    sealed class Progress : DataManagerBase
    {
        public override void OnInit() { }
        public override void OnSave() => Calls.Add("save");
        public override void OnRelease() => Calls.Add("release");
    }

    [Fact]
    public void Controllers_live_from_the_start_to_the_end_and_data_is_saved_before_they_go()
    {
        var logic = Started<VireRaziLogicModule>();
        logic.RegisterLogicCtr(First.I);
        logic.InitCtrl();
        DataManagerPool.Instance.AddModel(new Progress());
        logic.Update(1, 2);
        GameFrameEntry.Shutdown();
        // Controllers go in order of registration. Data is saved and released before the first
        // dispose, so saving can still rely on the controllers.
        Assert.Equal(
            ["init First", "init Second", "First 1 2", "Second 1 2", "save", "release", "dispose First", "dispose Second"],
            Calls);
    }
}
