namespace Toolbox;

/// <summary>Gives its object a place among its siblings, by a number.</summary>
public sealed class SiblingIndexSorter : Component
{
    [Authored] internal int _sortOrder;

    Transform? _sortParent;

    protected override void OnEnabled() => AskToSort();
    protected override void OnDisabled() => AskToSort();

    protected override void OnFrame()
    {
        if (Transform.Parent != _sortParent)
            AskToSort();
    }

    void AskToSort()
    {
        _sortParent = Transform.Parent;
        if (_sortParent != null)
            App.Current.State<Sorting>().Add(_sortParent);
    }

    /// <summary>Sorts once a frame, after everything has found its parent.</summary>
    sealed class Sorting
    {
        readonly List<Transform> _parents = [];

        public Sorting() => App.Current.Loop.Add(Phase.Late, Sort);

        public void Add(Transform parent)
        {
            if (!_parents.Contains(parent))
                _parents.Add(parent);
        }

        void Sort()
        {
            for (var i = _parents.Count - 1; i >= 0; i--)
                if (_parents[i].Exists())
                    Sort(_parents[i]);
            _parents.Clear();
        }

        static void Sort(Transform parent)
        {
            var sorters = parent.Object.GetAllInChildren<SiblingIndexSorter>();
            // Its own place is among siblings that aren't looked at here.
            sorters.RemoveAll(sorter => sorter.Transform == parent);
            for (var i = 0; i < sorters.Count; i++)
            {
                for (var j = i + 1; j < sorters.Count; j++)
                    if (sorters[j]._sortOrder < sorters[i]._sortOrder)
                        (sorters[i], sorters[j]) = (sorters[j], sorters[i]);
                sorters[i].Transform.SiblingIndex = i;
            }
        }
    }
}
