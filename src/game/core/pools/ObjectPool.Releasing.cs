/*
 * Chooses which unused objects a pool gives up and frees them. The overloads of Release end in the
 * one with a number and a filter, which works out the time limit, lets the filter pick among the
 * candidates and passes its picks to Drop. ReleaseAllUnused goes past filter, capacity and age.
 */
namespace GameFrame.ObjectPool;

public sealed partial class ObjectPoolManager
{
    // Which objects a pool gives up, and how.
    partial class ObjectPool<T>
    {
        /// <summary>
        /// Five objects with a capacity of 3 ask for 2. Below capacity the number is negative and
        /// is raised to 0 before the filter sees it.
        /// </summary>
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
                // After a drop the next object has moved to place i, so i only advances past one
                // that stays.
                if (objects[i].CanRelease) Drop(i);
                else i++;
            }
        }

        /// <summary>All that is out of date, then the least important and longest unused until enough are chosen.</summary>
        static List<T> DefaultReleaseObjectFilterCallback(List<T> candidates, int count, DateTime expired)
        {
            bool IsOver(T obj) => obj.IsGone || obj.LastUseTime <= expired;
            var released = candidates.FindAll(IsOver);
            candidates.RemoveAll(IsOver);
            // What is over goes even when count is 0. With a count of 3 and one object over, two
            // more follow by priority and age.
            count -= released.Count;
            if (count > 0) released.AddRange(candidates.OrderBy(obj => obj.Priority).ThenBy(obj => obj.LastUseTime).Take(count));
            return released;
        }

        List<T> GetCanReleaseObjects() => [.. objects.Where(one => one.CanRelease).Select(one => one.Object)];

        void Drop(int place)
        {
            var obj = objects[place].Object;
            // Out of the list first, so that code run by the object's own Release no longer finds
            // it here.
            objects.RemoveAt(place);
            obj.Release();
            CLog.DefaultLog($"Object pool '{Key}' release '{obj.Name}'.");
        }

        /// <summary>
        /// AddSeconds throws for a result before DateTime.MinValue, so a longer span stops there.
        /// </summary>
        static DateTime Before(DateTime now, double seconds) =>
            seconds < (now - DateTime.MinValue).TotalSeconds ? now.AddSeconds(-seconds) : DateTime.MinValue;
    }
}
