/// <summary>A gift. It belongs right behind <see cref="SaveGuideCmd"/>, or a guide that is cut short pays again.</summary>
public sealed class AddPrpoCmd : GuideDataCmd<AddPrpoData>
{
    protected override void Run()
    {
        var items = Player.itemDataModel;
        items.Give(data.PrpoId, data.Count, InfoReportSource.UIGuid, EItemChgReason.UIGuid);
    }
}
