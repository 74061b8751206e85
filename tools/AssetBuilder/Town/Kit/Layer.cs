namespace AssetBuilder.Town;

/// <summary>Sorting orders of the town. Only within one of them does the place decide.</summary>
enum Layer { Ground = -100, Floor = -90, Rug = -80, Closed = -75, Wall = -70, Hung = -60, Shadow = -50, Standing = 0, Over = 10 }
