/// <summary>
/// Numbers four speed states from 0; an unset field reads Speed_back.
/// </summary>
public enum SpeedState { Speed_back, Speed_up, Speed_flat, Speed_down }
