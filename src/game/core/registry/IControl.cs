namespace GameFrame;

/// <summary>A long-lived service of the game that is set up at the start, called every frame and disposed at the end.</summary>
public interface IControl
{
    bool ActiveUpdate { get; set; }

    void OnInit();

    /// <param name="elapse">Scaled seconds of the frame.</param>
    /// <param name="realElapse">The same without the time scale.</param>
    void Updata(float elapse, float realElapse);
    void OnDispose();
}

/// <summary>Base of the logic controllers, of which there is one each. Main thread only.</summary>
public abstract class ControlBase<T> where T : class, new()
{
    protected static ref T? instance => ref RunningGame.Slot<T>();

    public static T I => RunningGame.Get<T>();
}
