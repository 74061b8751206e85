namespace AssetBuilder.Sound;

/// <summary>A note as it is played.</summary>
/// <param name="Start">Seconds.</param>
/// <param name="Length">Seconds until it is let go; it may ring on.</param>
/// <param name="Pitch">60 is middle C.</param>
/// <param name="Force">1 to 127.</param>
readonly record struct Note(double Start, double Length, int Pitch, int Force);
