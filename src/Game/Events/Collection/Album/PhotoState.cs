/// <summary>An entry of the album only ever moves on: locked, not yet looked at, looked at.</summary>
public enum PhotoState { NotOpen, New, Checked }
