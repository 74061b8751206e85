/// <summary>Lets somebody speak in a bubble.</summary>
public sealed class SayBubbleCmd : DirectorCmd<SayBubbleData>
{
    public override void Init(object data)
    {
        base.Init(data);
        // Must follow the base call, which reads the record whose dialogId is swapped for the text
        // here.
        LocalizedLang.SetBubbleLocalization(this.data);
    }

    protected override void Run()
    {
        // A dir of 0 passes true, any other number false.
        Director.CreateBubble(data.chaId, data.dialogId, data.dir == 0, data.time);
        Done();
    }
}
