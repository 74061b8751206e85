/// <summary>What opens an area. <see cref="None"/>: a story or a costume asks for it.</summary>
public enum AreaUnLockType { None, ProsperityLevel, TaskDay }
