namespace GameFrame;

/// <summary>A small object that is used again instead of being made anew.</summary>
public interface IReference
{
    /// <summary>Empties it for the next user.</summary>
    void Clear();
}

/// <summary>What the pool of one type has done so far.</summary>
public readonly record struct ReferencePoolInfo(
    Type Type,
    int UnusedReferenceCount,
    int UsingReferenceCount,
    int AcquireReferenceCount,
    int ReleaseReferenceCount,
    int AddReferenceCount,
    int RemoveReferenceCount);
