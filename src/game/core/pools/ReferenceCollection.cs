namespace GameFrame;

public static partial class ReferencePool
{
    sealed class ReferenceCollection(Type type)
    {
        readonly Queue<IReference> unused = [];
        int inUse, acquired, released, added, removed;

        public ReferencePoolInfo Info
        {
            get { lock (unused) return new(type, unused.Count, inUse, acquired, released, added, removed); }
        }

        /// <summary>An unused reference; with none left the caller makes one, which is counted here.</summary>
        public IReference? Acquire()
        {
            lock (unused)
            {
                inUse++;
                acquired++;
                if (unused.TryDequeue(out var reference)) return reference;
                added++;
                return null;
            }
        }

        public void Release(IReference reference)
        {
            reference.Clear();
            lock (unused)
            {
                if (EnableStrictCheck && unused.Contains(reference))
                    throw new GameFrameException("The reference has been released.");
                unused.Enqueue(reference);
                released++;
                inUse--;
            }
        }

        public void Add(IReference reference)
        {
            lock (unused)
            {
                added++;
                unused.Enqueue(reference);
            }
        }

        public void Remove(int count)
        {
            lock (unused)
            {
                for (; count > 0 && unused.TryDequeue(out _); count--) removed++;
            }
        }

        public void RemoveAll() => Remove(int.MaxValue);
    }
}
