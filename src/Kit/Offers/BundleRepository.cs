using System.Diagnostics.CodeAnalysis;

namespace Kit;

/// <summary>All bundles by id, also the numbered copies of offers that repeat theirs.</summary>
public sealed class BundleRepository
{
    readonly Dictionary<string, PurchaseBundleModel> _models = [];

    public bool TryGet(string id, [NotNullWhen(true)] out PurchaseBundleModel? model) => _models.TryGetValue(id, out model);

    /// <summary>A bundle with its copies, in their order.</summary>
    public IEnumerable<PurchaseBundleModel> FindAll(string id)
    {
        for (var copy = 0; TryGet(PurchaseBundleModel.IdOfCopy(id, copy), out var model); copy++)
            yield return model;
    }

    /// <summary>The first of an id stays.</summary>
    public void Add(PurchaseBundleModel model) => QvoExtensions.TrySafeAdd(_models, model.ID, model);
}
