namespace Varnlake;

/// <summary>How a star flies to its counter: out of the field, or off the clock.</summary>
public enum StarPathType { Normal = 0, Time = 1 }
