using System.Collections;

namespace QTK;

/// <summary>A load that takes its turn in the queue of <see cref="ResMgr"/>.</summary>
public interface IEnumeratorTask
{
    IEnumerator DoLoadAsync(Action finishCallback);
}
