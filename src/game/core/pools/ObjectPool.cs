/*
 * Keeps wrapped objects in the order of registration, lends out the first free one of a name and
 * takes it back. A caller asks Spawn; on null it makes an object and calls Register with spawned
 * set, and later it calls Unspawn, which ends in Return. Registering, returning, changing a limit
 * and the timer in Update all lead to Release, which may drop objects at once. Capacity is a goal
 * rather than a hard limit, since objects in use or locked stay even above it.
 */
namespace GameFrame.ObjectPool;

public sealed partial class ObjectPoolManager
{
    sealed partial class ObjectPool<T> : ObjectPoolBase, IObjectPool<T> where T : ObjectBase
    {
        readonly List<PooledObject<T>> objects = [];
        int capacity;
        float expireTime;
        /// <summary>
        /// Real seconds since the last Release, whoever asked for it; the overload with number and
        /// filter sets it back to 0.
        /// </summary>
        float sinceRelease;

        /// <summary>
        /// ObjectPoolManager calls this through reflection with an array of arguments, so their
        /// order and types must match there. A mismatch shows only at run time.
        /// </summary>
        public ObjectPool(string? name, bool allowMultiSpawn, int capacity, float expireTime, int priority) : base(name)
        {
            AllowMultiSpawn = allowMultiSpawn;
            // Only a starting value: a later change of ExpireTime leaves the interval as it is.
            AutoReleaseInterval = expireTime;
            // Set through the properties, so that negative values throw. The release they start
            // finds an empty list.
            Capacity = capacity;
            ExpireTime = expireTime;
            Priority = priority;
        }

        public override Type ObjectType => typeof(T);
        public override int Count => objects.Count;
        public override int CanReleaseCount => objects.Count(one => one.CanRelease);
        public override bool AllowMultiSpawn { get; }
        public override float AutoReleaseInterval { get; set; }
        public override int Priority { get; set; }

        public override int Capacity
        {
            get => capacity;
            set
            {
                if (value < 0) throw new GameFrameException("Capacity is invalid.");
                if (value == capacity) return;
                capacity = value;
                Release();
            }
        }

        public override float ExpireTime
        {
            get => expireTime;
            set
            {
                if (value < 0) throw new GameFrameException("ExpireTime is invalid.");
                if (value == expireTime) return;
                expireTime = value;
                Release();
            }
        }

        string Key => Utility.Text.GetFullName(typeof(T), Name);

        public void Register(T obj, bool spawned)
        {
            objects.Add(new PooledObject<T>(Checked(obj), spawned));
            // An object registered as not spawned can be dropped right here if the pool is over
            // its capacity.
            Release();
        }

        public bool CanSpawn(string name = "") => FindFree(name) != null;

        public T? Spawn(string name = "") => FindFree(name)?.Spawn();

        /// <summary>The object itself, or another that stands for it by having its hash code.</summary>
        public void Unspawn(T obj)
        {
            var hashCode = Checked(obj).HashCode;
            if (hashCode == 0) throw new GameFrameException("Target is invalid.");
            // The very object wins over another with the same hash code, which is only tried when
            // the first search finds nothing.
            Return(objects.Find(one => one.Object == obj) ?? Known(objects.Find(one => one.Object.HashCode == hashCode)));
        }

        public void Unspawn(object target)
        {
            if (target == null) throw new GameFrameException("Target is invalid.");
            // An empty pool, such as one that was shut down, ignores the return; otherwise an
            // unknown target throws.
            if (objects.Count > 0) Return(Find(target));
        }

        public void SetLocked(T obj, bool locked) => SetLocked(Checked(obj).Target, locked);

        public void SetLocked(object target, bool locked)
        {
            var obj = Find(target).Object;
            CLog.DefaultLog($"Object pool '{Key}' set locked '{obj.Name}' to '{locked}.");
            obj.Locked = locked;
        }

        public void SetPriority(T obj, int priority) => SetPriority(Checked(obj).Target, priority);

        public void SetPriority(object target, int priority)
        {
            var obj = Find(target).Object;
            CLog.DefaultLog($"Object pool '{Key}' set priority '{obj.Name}' to '{priority}.");
            obj.Priority = priority;
        }

        public override ObjectInfo[] GetAllObjectInfos() => [.. objects.Select(one => one.Info)];

        public override void Update(float elapse, float realElapse)
        {
            sinceRelease += realElapse;
            // With an interval of 60, this goes on once 60 real seconds have passed without any
            // Release; one made by Register or Return starts the count again.
            if (sinceRelease < AutoReleaseInterval) return;
            CLog.DefaultLog($"Object pool '{Key}' auto release start.");
            Release();
            CLog.DefaultLog($"Object pool '{Key}' auto release complete.");
        }

        /// <summary>
        /// Takes objects in use and locked ones as well. The count is read anew each time, because
        /// the end of one object may change the list.
        /// </summary>
        public override void Shutdown()
        {
            while (objects.Count > 0) Drop(0);
        }

        void Return(PooledObject<T> one)
        {
            if (!one.IsInUse)
            {
                // Counted below zero, it would go to two users at once later on.
                CLog.Warning($"Object pool '{Key}': '{one.Object.Name}' was given back twice.");
                return;
            }
            one.Unspawn();
            // With a capacity of 2 and three objects in use, the first one to come free is dropped
            // here unless it is locked.
            Release();
        }

        PooledObject<T>? FindFree(string name) =>
            objects.Find(one => one.Object.Name == name && (AllowMultiSpawn || !one.IsInUse) && !one.Object.IsGone);

        PooledObject<T> Find(object target)
        {
            if (target == null) throw new GameFrameException("Target is invalid.");
            // Compared by identity: a target that is merely equal is not found.
            return Known(objects.Find(one => ReferenceEquals(one.Object.Target, target)));
        }

        PooledObject<T> Known(PooledObject<T>? found) =>
            found ?? throw new GameFrameException($"Can not find target in object pool '{Key}'.");

        static T Checked(T obj) => obj ?? throw new GameFrameException("Object is invalid.");
    }
}
