namespace Varnlake;

/// <summary>The pages of the main menu.</summary>
public enum TagType { None = 0, Main = 1, Shop = 2, Champion = 3, Theme = 4, Rank = 5 }
