namespace GameFrame.ObjectPool;

public sealed partial class ObjectPoolManager
{
    sealed class ObjectPool<T> : ObjectPoolBase, IObjectPool<T> where T : ObjectBase
    {
        readonly List<PooledObject> objects = [];
        int capacity;
        float expireTime;
        float sinceRelease;

        public ObjectPool(string? name, bool allowMultiSpawn, int capacity, float expireTime, int priority) : base(name)
        {
            AllowMultiSpawn = allowMultiSpawn;
            AutoReleaseInterval = expireTime;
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

        string Key => KeyOf(typeof(T), Name);

        public void Register(T obj, bool spawned)
        {
            objects.Add(new PooledObject(Checked(obj), spawned));
            Release();
        }

        public bool CanSpawn(string name = "") => FindFree(name) != null;

        public T? Spawn(string name = "") => FindFree(name)?.Spawn();

        public void Unspawn(T obj) => Return(Find(Checked(obj).Target));

        public void Unspawn(object target)
        {
            if (target == null) throw new GameFrameException("Target is invalid.");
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

        public override void Release() => Release(Count - capacity, DefaultReleaseObjectFilterCallback);
        public override void Release(int count) => Release(count, DefaultReleaseObjectFilterCallback);
        public void Release(ReleaseObjectFilterCallback<T> filter) => Release(Count - capacity, filter);

        public void Release(int count, ReleaseObjectFilterCallback<T> filter)
        {
            if (filter == null) throw new GameFrameException("Release object filter callback is invalid.");
            sinceRelease = 0;
            var expired = expireTime < float.MaxValue ? Before(Engine.Current.Clock.Now, expireTime) : DateTime.MinValue;
            foreach (var obj in filter(GetCanReleaseObjects(), Math.Max(0, count), expired) ?? [])
            {
                if (obj == null) throw new GameFrameException("Can not release null object.");
                var place = objects.FindIndex(one => one.Object == obj);
                if (place < 0) throw new GameFrameException("Can not release object which is not found.");
                Drop(place);
            }
        }

        public override void ReleaseAllUnused()
        {
            for (var i = 0; i < objects.Count;)
            {
                if (objects[i].CanRelease) Drop(i);
                else i++;
            }
        }

        public override ObjectInfo[] GetAllObjectInfos() => [.. objects.Select(one => one.Info)];

        public override void Update(float elapse, float realElapse)
        {
            sinceRelease += realElapse;
            if (sinceRelease < AutoReleaseInterval) return;
            CLog.DefaultLog($"Object pool '{Key}' auto release start.");
            Release();
            CLog.DefaultLog($"Object pool '{Key}' auto release complete.");
        }

        public override void Shutdown()
        {
            while (objects.Count > 0) Drop(0);
        }

        /// <summary>All that is out of date, then the least important and longest unused until enough are chosen.</summary>
        static List<T> DefaultReleaseObjectFilterCallback(List<T> candidates, int count, DateTime expired)
        {
            var released = new List<T>();
            if (expired > DateTime.MinValue)
            {
                released.AddRange(candidates.Where(obj => obj.LastUseTime <= expired));
                candidates.RemoveAll(obj => obj.LastUseTime <= expired);
            }
            count -= released.Count;
            if (count > 0) released.AddRange(candidates.OrderBy(obj => obj.Priority).ThenBy(obj => obj.LastUseTime).Take(count));
            return released;
        }

        List<T> GetCanReleaseObjects() => [.. objects.Where(one => one.CanRelease).Select(one => one.Object)];

        void Return(PooledObject one)
        {
            if (!one.IsInUse)
            {
                // Counted below zero, it would go to two users at once later on.
                CLog.Warning($"Object pool '{Key}': '{one.Object.Name}' was given back twice.");
                return;
            }
            one.Unspawn();
            Release();
        }

        void Drop(int place)
        {
            var obj = objects[place].Object;
            objects.RemoveAt(place);
            obj.Release();
            CLog.DefaultLog($"Object pool '{Key}' release '{obj.Name}'.");
        }

        PooledObject? FindFree(string name) =>
            objects.Find(one => one.Object.Name == name && (AllowMultiSpawn || !one.IsInUse));

        PooledObject Find(object target)
        {
            if (target == null) throw new GameFrameException("Target is invalid.");
            return objects.Find(one => ReferenceEquals(one.Object.Target, target))
                ?? throw new GameFrameException($"Can not find target in object pool '{Key}'.");
        }

        static T Checked(T obj) => obj ?? throw new GameFrameException("Object is invalid.");

        static DateTime Before(DateTime now, double seconds) =>
            seconds < (now - DateTime.MinValue).TotalSeconds ? now.AddSeconds(-seconds) : DateTime.MinValue;

        sealed class PooledObject
        {
            int spawnCount;

            public PooledObject(T obj, bool spawned)
            {
                Object = obj;
                if (!spawned) return;
                spawnCount = 1;
                obj.OnSpawn();
            }

            public T Object { get; }
            public bool IsInUse => spawnCount > 0;
            public bool CanRelease => !IsInUse && !Object.Locked;
            public ObjectInfo Info => new(Object.Name, Object.Locked, Object.Priority, Object.LastUseTime, spawnCount);

            public T Spawn()
            {
                spawnCount++;
                Object.LastUseTime = Engine.Current.Clock.Now;
                Object.OnSpawn();
                return Object;
            }

            public void Unspawn()
            {
                Object.OnUnspawn();
                Object.LastUseTime = Engine.Current.Clock.Now;
                spawnCount--;
            }
        }
    }
}
