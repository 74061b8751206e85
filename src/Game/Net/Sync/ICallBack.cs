/// <summary>Takes the data of a reply that was a success.</summary>
public interface ICallBack
{
    void CallBack(object data);
}
