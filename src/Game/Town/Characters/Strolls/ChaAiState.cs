/// <summary>What a strolling story character is doing.</summary>
public enum ChaAiState { Stop, Await, Move, Action }
