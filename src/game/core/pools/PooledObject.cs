namespace GameFrame.ObjectPool;

public sealed partial class ObjectPoolManager
{
    /// <summary>An object in its pool, with the number of its users.</summary>
    sealed class PooledObject<T> where T : ObjectBase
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
        public bool CanRelease => Object.IsGone || !IsInUse && !Object.Locked;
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
