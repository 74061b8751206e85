/// <summary>A reply of the server.</summary>
public sealed class ServerBackData
{
    public int code;
    public object data;

    public bool IsSuccess => code == (int)NetCode.SucceedCode;
}
