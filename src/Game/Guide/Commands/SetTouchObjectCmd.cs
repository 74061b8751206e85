/// <summary>Lets touches through the mask to these.</summary>
public sealed class SetTouchObjectCmd : GuideDataCmd<SetTouchObjectData>
{
    protected override void Run()
    {
        // Slots are handed over by id and other targets whole, because InterceptView has a
        // separate method for each kind.
        foreach (var target in data.ObjectDatas)
            if (target.IsSlot)
                Guides.InterceptView.AddTocuhSlot(target.SlotId);
            else
                Guides.InterceptView.AddTouchObject(target);
    }
}
