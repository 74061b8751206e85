/*
 * Checks the two kinds of singleton: plain classes made through a non-public constructor, and
 * components found in the scene or made on demand. Counters show that construction and
 * OnSingletonInit happen once per instance, and Dispose makes room for a new one.
 */
using QTK;

namespace Tests;

public sealed class SingletonTests : World
{
    static int made;

    sealed class Plain : Singleton<Plain>
    {
        Plain() => made++;
        public int Inits;
        public override void OnSingletonInit() => Inits++;
    }

    sealed class Open : Singleton<Open>
    {
        /// <summary>
        /// The public constructor is what makes Instance throw for this class.
        /// </summary>
        public Open() { }
    }

    sealed class Manager : MonoSingleton<Manager>
    {
        public int Inits;
        public override void OnSingletonInit() => Inits++;
    }

    [MonoSingletonPath("Root/Child")]
    sealed class Placed : MonoSingleton<Placed>;

    [Fact]
    public void A_class_has_one_instance_until_it_is_disposed_of()
    {
        // The counter is static and outlives a test object, so it starts from 0 here.
        made = 0;
        var first = Plain.Instance;
        Assert.Same(first, Plain.Instance);
        Assert.Equal((1, 1), (made, first.Inits));
        first.Dispose();
        Assert.NotSame(first, Plain.Instance);
        Assert.Equal("Non-Public Constructor() not found! in Tests.SingletonTests+Open", Assert.Throws<InvalidOperationException>(() => Open.Instance).Message);
    }

    [Fact]
    public void A_component_is_found_or_made_and_outlives_scenes()
    {
        var placed = new GameObject("Here").AddComponent<Manager>();
        // A component already in the scene is adopted instead of making a second one.
        Assert.Same(placed, Manager.Instance);
        Assert.Equal(1, Manager.Instance.Inits);
        Manager.Instance.Dispose();
        var made = Manager.Instance;
        Assert.NotSame(placed, made);
        // Lets a frame pass after Dispose before the scene changes; the new instance must survive
        // both.
        Frame.Tick();
        Scenes.Load("Next");
        Assert.Same(made, Manager.Instance);
        Assert.Equal("Manager", made.Name);
        // The path in the attribute names the objects to build: Root, with Child below it carrying
        // the component.
        Assert.Equal("Root", Placed.Instance.Transform.Parent.GameObject.Name);
        Assert.Same(Placed.Instance, GameObject.Find("Root/Child").GetComponent<Placed>());
        MonoSingletonCreator.IsUnitTestMode = true;
        Placed.Instance.Dispose();
        // In this mode Dispose takes effect without a tick and removes the parent Root too.
        Assert.Null(GameObject.Find("Root"));
    }
}
