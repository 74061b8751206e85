/// <summary>What the gift centre's icon shows.</summary>
/// <param name="timer">Seconds until the first pack ends; 0 when none is known.</param>
public readonly record struct GiftIntegrationSwitchData(bool isOpen, long timer);
