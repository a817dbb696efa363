/*
 * Forms one node of the console's page tree: an ordered list of named pages, any of which may be
 * another group. Calls that take a path split off its first name, look that up here and hand the
 * rest to the child group. Updates, entering and leaving go to the selected page alone, and so run
 * down the chain of chosen pages. Adding and removing both rebuild the array of names.
 */
namespace GameFrame.Debugger;

public sealed partial class DebuggerManager
{
    sealed class DebuggerWindowGroup : IDebuggerWindowGroup
    {
        readonly List<(string Name, IDebuggerWindow Window)> m_Windows = [];
        int m_SelectedIndex;
        string[] m_WindowNames = [];

        public int DebuggerWindowCount => m_Windows.Count;
        public int SelectedIndex { get => m_SelectedIndex; set => m_SelectedIndex = value; }
        /// <summary>
        /// Removing pages can leave the index past the end, which gives null until it is set again
        /// or enough pages are added. A negative index isn't caught here and would throw.
        /// </summary>
        public IDebuggerWindow? SelectedWindow => m_SelectedIndex < m_Windows.Count ? m_Windows[m_SelectedIndex].Window : null;
        public string[] GetDebuggerWindowNames() => m_WindowNames;

        public void Initialize(params object[] args) { }
        /// <summary>
        /// Empty because DebuggerSystem.DrawWindowGroup draws the bar and the chosen page of a
        /// nested group itself.
        /// </summary>
        public void OnDraw(IConsoleGui gui) { }
        public void OnEnter() => SelectedWindow?.OnEnter();
        public void OnLeave() => SelectedWindow?.OnLeave();
        public void OnUpdate(float frameTime, float unscaledFrameTime) => SelectedWindow?.OnUpdate(frameTime, unscaledFrameTime);

        public void Shutdown()
        {
            foreach (var (_, window) in m_Windows) window.Shutdown();
            m_Windows.Clear();
        }

        public void RegisterDebuggerWindow(string? path, IDebuggerWindow window)
        {
            if (string.IsNullOrEmpty(path)) throw new GameFrameException("Path is invalid.");
            var (name, below) = Split(path);
            var present = Child(name);
            if (below == null)
            {
                if (present != null) throw new GameFrameException("Debugger window has been registered.");
                Add(name, window);
                return;
            }
            // Missing groups are made on the way: "Information/Input/Touch" adds Information here,
            // Input inside it, and the page as Touch inside that.
            if (present == null) Add(name, present = new DebuggerWindowGroup());
            if (present is not DebuggerWindowGroup group)
                throw new GameFrameException("Debugger window has been registered, can not create debugger window group.");
            group.RegisterDebuggerWindow(below, window);
        }

        public bool UnregisterDebuggerWindow(string? path)
        {
            if (string.IsNullOrEmpty(path)) return false;
            var (name, below) = Split(path);
            if (below != null) return Child(name) is DebuggerWindowGroup group && group.UnregisterDebuggerWindow(below);
            if (Child(name) is not { } window) return false;
            // Taken out before its Shutdown runs, so the page can no longer be found by then. A
            // path that names a group ends all pages in it, while a group whose last page goes
            // stays in the tree.
            m_Windows.RemoveAt(IndexOf(name));
            NameAll();
            window.Shutdown();
            return true;
        }

        public IDebuggerWindow? GetDebuggerWindow(string? path)
        {
            if (string.IsNullOrEmpty(path)) return null;
            var (name, below) = Split(path);
            return below == null ? Child(name) : (Child(name) as DebuggerWindowGroup)?.GetDebuggerWindow(below);
        }

        public bool SelectDebuggerWindow(string? path)
        {
            if (string.IsNullOrEmpty(path)) return false;
            var (name, below) = Split(path);
            var index = IndexOf(name);
            if (index < 0) return false;
            // Set before the rest of the path is looked up, so a false result can still have
            // changed the choice at upper levels.
            m_SelectedIndex = index;
            return below == null || m_Windows[index].Window is DebuggerWindowGroup group && group.SelectDebuggerWindow(below);
        }

        /// <summary>The first name and what follows it; a slash at the very end belongs to the name.</summary>
        static (string Name, string? Below) Split(string path)
        {
            var slash = path.IndexOf('/');
            // "Other/Settings" gives Other and Settings, while "Other/" stays whole. What follows
            // is therefore never empty, which registering in the child group would reject.
            return slash < 0 || slash == path.Length - 1 ? (path, null) : (path[..slash], path[(slash + 1)..]);
        }

        int IndexOf(string name) => m_Windows.FindIndex(w => w.Name == name);
        /// <summary>
        /// Without a match Find returns the default tuple, whose Window is null.
        /// </summary>
        IDebuggerWindow? Child(string name) => m_Windows.Find(w => w.Name == name).Window;

        void Add(string name, IDebuggerWindow window)
        {
            m_Windows.Add((name, window));
            NameAll();
        }

        /// <summary>
        /// Always a new array: DebuggerSystem caches its labels by array identity, so changing this
        /// one in place would keep old labels on the bar.
        /// </summary>
        void NameAll() => m_WindowNames = [.. m_Windows.Select(static w => w.Name)];
    }
}
