namespace Desktop;

/// <summary>Shares out a frame's work among the processor's cores. Nothing is allocated for it.</summary>
sealed class WorkerPool
{
    const int MostWorkers = 8;

    /// <summary>One of the threads that help. It comes when it has time: until then the others do its share.</summary>
    sealed class Helper(WorkerPool pool, int worker) : IThreadPoolWorkItem
    {
        int isCalled;

        internal void Call()
        {
            if (Interlocked.Exchange(ref isCalled, 1) == 0)
                ThreadPool.UnsafeQueueUserWorkItem(this, false);
        }

        public void Execute()
        {
            pool.Work(worker);
            Volatile.Write(ref isCalled, 0);
        }
    }

    readonly Action<int, int> work;
    readonly Helper[] helpers;
    readonly ManualResetEventSlim isDone = new();
    int open;
    int unfinished;

    /// <param name="work">Does a piece of work; told which worker does it and which piece it is. A worker does one thing at a time.</param>
    public WorkerPool(Action<int, int> work)
    {
        this.work = work;
        helpers = new Helper[Workers - 1];
        for (int i = 0; i < helpers.Length; i++)
            helpers[i] = new Helper(this, i + 1);
    }

    public static int Workers { get; } = Math.Min(MostWorkers, Environment.ProcessorCount);

    /// <summary>Returns when all pieces are done.</summary>
    public void Do(int pieces)
    {
        isDone.Reset();
        unfinished = pieces;
        Volatile.Write(ref open, pieces);
        for (int i = 0; i < helpers.Length && i < pieces - 1; i++)
            helpers[i].Call();
        Work(0);
        isDone.Wait();
    }

    void Work(int worker)
    {
        for (int piece = Interlocked.Decrement(ref open); piece >= 0; piece = Interlocked.Decrement(ref open))
        {
            work(worker, piece);
            if (Interlocked.Decrement(ref unfinished) == 0)
                isDone.Set();
        }
    }
}
