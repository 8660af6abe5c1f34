/*
 * Runs a seeded random crowd of objects through 24 rounds per seed and collects broken rules as
 * text. Crowd picks and carries out deeds, and its Meddler components call back into it from their
 * hooks, so that further deeds happen in the middle of an engine operation. Hear checks the order
 * of hooks as they arrive, while Check compares the state of all known objects between the rounds.
 * The seed is part of the failure text and the random numbers are drawn in a fixed order, so a
 * failing run can be repeated.
 */
namespace Tests;

/// <summary>Hooks that make, move, hide, copy and destroy whatever they find, the same for each seed.</summary>
public class AnyOrderTests
{
    [Fact]
    public void Whatever_hooks_do_to_each_other_everything_hears_its_own_in_their_order()
    {
        for (var seed = 0; seed < 200; seed++)
        {
            using var app = TestApp.New();
            var crowd = new Crowd(new(seed));
            for (var i = 0; i < 24; i++)
            {
                crowd.Meddle();
                // A step in each fourth round lets frame hooks run and objects queued for
                // destruction go.
                if (i % 4 == 3)
                    app.Step();
                crowd.Check();
            }
            Assert.True(crowd.Faults.Count == 0, $"Seed {seed}: {crowd.Faults.FirstOrDefault()}");
        }
    }

    sealed class Crowd(Random random)
    {
        /// <summary>
        /// Hooks cause deeds, which cause hooks, so both limits are needed: this one for the total
        /// per crowd, the next one for nesting.
        /// </summary>
        const int MostDeeds = 400;
        const int DeepestDeed = 3;

        readonly List<SceneObject> _objects = [];
        readonly List<Meddler> _meddlers = [];
        int _deeds;
        int _depth;

        public List<string> Faults { get; } = [];

        public void Meddle()
        {
            if (_depth == DeepestDeed || _deeds++ >= MostDeeds)
                return;
            _depth++;
            Do(random.Next(12));
            _depth--;
        }

        public void Check()
        {
            foreach (var meddler in _meddlers)
            {
                // What should be running, worked out from the switches alone. The engine's own
                // flag and the last hook heard must both agree with it, whichever way it is.
                var runs = meddler is { Enabled: true, IsDestroyed: false, Object.IsActive: true };
                Note(meddler.IsRunning == runs && meddler.Heard == Hook.Enabled == runs, $"runs {meddler.IsRunning}, heard {meddler.Heard}");
                Note(meddler.IsDestroyed || meddler.Object.Exists(), "a component outlives its object");
            }
            foreach (var item in _objects)
            {
                var parent = item.Transform.Parent;
                Note(item.IsDestroyed == item.Transform.IsDestroyed, "an object without a place, or a place without an object");
                // Active means alive, switched on and below an active parent; without a parent the
                // last part counts as met.
                Note(item.IsActive == (item is { IsDestroyed: false, IsActiveSelf: true } && parent?.Object.IsActive != false), $"active {item.IsActive}");
                Note(item.IsDestroyed || parent == null || parent.Exists(), "an object outlives its parent");
            }
        }

        public void Note(bool isRight, string fault)
        {
            if (!isRight)
                Faults.Add(fault);
        }

        void Do(int deed)
        {
            var (item, other) = (Pick(_objects), Pick(_objects));
            // A third of the deeds make something, and so does any deed that finds no living
            // object, which is how an empty crowd gets started.
            if (deed < 4 || item.IsMissing())
                Make(deed == 0 ? null : other.OrNull());
            else if (deed < 6)
                item.SetActive(!item.IsActiveSelf);
            else if (deed == 6)
                item.Destroy();
            else if (deed == 7)
                item.DestroyNow();
            else if (deed == 8)
                Take(item.Copy(item.Transform.Parent));
            else if (deed == 9 && other?.Transform.IsBelow(item.Transform) != true)
                item.Transform.SetParent(other.OrNull()?.Transform);
            else if (Pick(_meddlers) is { } meddler)
                Switch(meddler, deed);
        }

        void Make(SceneObject? parent)
        {
            var item = parent?.AddChild("item") ?? new SceneObject("item");
            _objects.Add(item);
            // The hooks of the first component may already have destroyed the object, so it's
            // checked before each one is added.
            for (var i = 0; i < 2 && item.Exists(); i++)
                item.Add<Meddler>(Take);
        }

        void Take(SceneObject copy)
        {
            _objects.Add(copy);
            foreach (var meddler in copy.GetAllInChildren<Meddler>(includeInactive: true))
                Take(meddler);
        }

        void Take(Meddler meddler)
        {
            // Only one without a crowd enters the list, so taking the same one again makes no
            // duplicate.
            if (meddler.Crowd == null)
                _meddlers.Add(meddler);
            meddler.Crowd = this;
        }

        static void Switch(Meddler meddler, int deed)
        {
            if (deed == 10)
                meddler.Enabled = !meddler.Enabled;
            else
                meddler.DestroyNow();
        }

        T? Pick<T>(List<T> list) where T : class => list.Count == 0 ? null : list[random.Next(list.Count)];
    }

    enum Hook { None, Created, Enabled, Disabled, Destroyed }

    sealed class Meddler : Component
    {
        public Crowd? Crowd;
        bool _hasStarted;

        public Hook Heard { get; private set; }

        protected override void OnCreated() => Hear(Hook.Created, Heard == Hook.None);
        protected override void OnEnabled() => Hear(Hook.Enabled, Heard is Hook.Created or Hook.Disabled);

        protected override void OnFirstFrame()
        {
            // Passes the old value on, since frame hooks don't change the state; they are only
            // right between Enabled and Disabled. The first frame comes once in a lifetime, as the
            // flag isn't cleared on disabling.
            Hear(Heard, Heard == Hook.Enabled && !_hasStarted);
            _hasStarted = true;
        }

        protected override void OnFrame() => Hear(Heard, Heard == Hook.Enabled && _hasStarted);
        protected override void OnDisabled() => Hear(Hook.Disabled, Heard == Hook.Enabled);
        /// <summary>
        /// Not allowed straight after Enabled: a running component has to hear Disabled first.
        /// </summary>
        protected override void OnDestroyed() => Hear(Hook.Destroyed, Heard is Hook.Created or Hook.Disabled);

        /// <summary>
        /// The order matters: the rule is judged against the previous hook, then the new one is
        /// stored, and only then does it meddle, because that may bring further hooks to this same
        /// component.
        /// </summary>
        void Hear(Hook hook, bool isRight)
        {
            Crowd?.Note(isRight, $"{hook} after {Heard}");
            Heard = hook;
            Crowd?.Meddle();
        }
    }
}
