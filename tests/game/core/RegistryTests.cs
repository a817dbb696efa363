/*
 * Tests how GameFrameEntry creates, orders, starts, updates and shuts down its modules. The
 * Witness classes note each call together with their priority in one shared list, which the tests
 * compare with the expected order. A module is first made by GetModule, then made ready by
 * Initialize; updates reach it only after GameFrameEntry.Start.
 */
using GameFrame.Tests;

namespace GameFrame.Tests
{
    /// <summary>Writes down what the registry asks of it. Modules must live below the framework's namespace.</summary>
    public abstract class Witness(int priority) : GameFrameModule
    {
        /// <summary>
        /// Shared by all witnesses, so that the order between modules shows. The constructor of
        /// RegistryTests empties it, as it outlives each test.
        /// </summary>
        public static readonly List<string> Calls = [];

        public override int Priority => priority;
        /// <summary>
        /// A module that was only fetched never gets here, and Shutdown then leaves it out.
        /// </summary>
        public override void Init() => Ready();
        public override void Start() => Calls.Add($"start {priority}");
        public override void Update(float elapse, float realElapse) => Calls.Add($"update {priority}");
        public override void Shutdown() => Calls.Add($"end {priority}");
    }

    public sealed class Low() : Witness(12);
    public sealed class Middle() : Witness(60);
    public sealed class High() : Witness(130);
    /// <summary>
    /// Has the same priority as Middle, so only the order of creation can decide between the two.
    /// </summary>
    public sealed class MiddleToo() : Witness(60);
    /// <summary>
    /// Has no constructor without arguments, so the registry cannot create it.
    /// </summary>
    public sealed class NeedsArgument(int priority) : Witness(priority);
}

namespace Varnlake.Tests.Core
{
    public sealed class RegistryTests : GameTest
    {
        public RegistryTests() => Witness.Calls.Clear();

        [Fact]
        public void Modules_stand_by_priority_and_then_by_age()
        {
            GameFrameEntry.GetModule<Low>();
            GameFrameEntry.GetModule<High>();
            GameFrameEntry.GetModule<Middle>();
            GameFrameEntry.GetModule<MiddleToo>();
            Assert.Equal(
                [typeof(High), typeof(Middle), typeof(MiddleToo), typeof(Low)],
                GameFrameEntry.GetAllModule().Select(module => module.GetType()));
            // HaveModule returns the module that exists. The log line appears once, though
            // GetModule<Low> was called twice.
            Assert.Same(GameFrameEntry.GetModule<Low>(), GameFrameEntry.HaveModule<Low>());
            Assert.Equal(1, Lines.Times("创建模块===Low"));
        }

        [Fact]
        public void Nothing_is_updated_or_made_before_the_start()
        {
            GameFrameEntry.Initialize(GameFrameEntry.GetModule<Low>());
            GameFrameEntry.Update(0.1f, 0.1f);
            GameFrameEntry.LateUpdate();
            Assert.Empty(Witness.Calls);
            // Unlike GetModule, HaveModule creates nothing, which the count of one module below
            // confirms.
            Assert.Null(GameFrameEntry.HaveModule<High>());
            Assert.Single(GameFrameEntry.GetAllModule());

            GameFrameEntry.Initialize(GameFrameEntry.GetModule<High>());
            GameFrameEntry.Start();
            GameFrameEntry.Update(0.1f, 0.1f);
            // High was initialized last but goes first in both rounds, because priority decides.
            Assert.Equal(["start 130", "start 12", "update 130", "update 12"], Witness.Calls);
        }

        [Fact]
        public void Shutdown_goes_from_the_lowest_up_and_leaves_out_what_was_never_ready()
        {
            GameFrameEntry.Initialize(GameFrameEntry.GetModule<High>());
            // Made but not initialized, so Shutdown skips it with a warning and still removes it.
            GameFrameEntry.GetModule<Middle>();
            GameFrameEntry.Initialize(GameFrameEntry.GetModule<Low>());
            GameFrameEntry.Shutdown();
            Assert.Equal(["end 12", "end 130"], Witness.Calls);
            Assert.True(Lines.Have("WMiddle模块没有初始化，不进行Shutdown操作"));
            Assert.Empty(GameFrameEntry.GetAllModule());

            // The registry can be used again after Shutdown. The second ShutdownModule finds no
            // module and adds no call.
            GameFrameEntry.Initialize(GameFrameEntry.GetModule<Low>());
            GameFrameEntry.ShutdownModule<Low>();
            GameFrameEntry.ShutdownModule<Low>();
            Assert.Equal(["end 12", "end 130", "end 12"], Witness.Calls);
        }

        [Fact]
        public void Only_modules_of_the_framework_can_be_had()
        {
            Fails("You must get a Game Frame module, but 'Varnlake.Tests.Core.RegistryTests+Stranger' is not.",
                () => GameFrameEntry.GetModule<Stranger>());
            Fails("Can not create module 'GameFrame.Tests.NeedsArgument'.", () => GameFrameEntry.GetModule<NeedsArgument>());
        }

        /// <summary>
        /// Inherits from GameFrameModule like the others, but is refused because its namespace is
        /// not below GameFrame.
        /// </summary>
        sealed class Stranger() : Witness(1);
    }
}
