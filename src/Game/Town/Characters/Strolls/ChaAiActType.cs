/// <summary>The occasion for something that a strolling character does.</summary>
public enum ChaAiActType { Arrive = 1, Click, Welcome, Win, Failed, RepeatedlyFailed, RestaurantNormal }
