namespace Kit;

public sealed partial class OfferModel
{
    /// <summary>Used-up bundles make place for others.</summary>
    bool IsMoving => AutoRepeatBundles || ClaimedType == EClaimedType.Never;

    string[] BundleIds => OfferConfig.PurchaseBundleIds ?? [];

    /// <summary>Backgrounds take turns.</summary>
    public void SetBundleBackground(PurchaseBundleModel bundle, int index)
    {
        if (OfferConfig.BackgroundIds is { Length: > 0 } backgrounds)
            bundle.BackgroundId = backgrounds[index % backgrounds.Length];
    }

    /// <summary>
    /// Shows the bundles that aren't used up. An offer that repeats them shows the next copy of each other one, behind those
    /// of earlier rounds.
    /// </summary>
    public void TryUpdateBundlesForAutoRepeat()
    {
        if (!IsMoving || BundleIds.Length == 0)
            return;
        FindBundlesLeft();
        App.Current.Journal.Tell(PurchaseBundlesUpdatedEvent, static listener => listener());
    }

    /// <summary>
    /// How many bundles the row has left behind. One that was used up a moment ago still stands in it, and its purchase is
    /// told as that of the place where the player bought it.
    /// </summary>
    public int BundlesPassed => OfferSaveComponent.SaveObject.OneBundleFullClaims - BundleModels.Count(bundle => bundle.CurrentActive && !bundle.IsActive);

    /// <summary>Opens the bundles one after another. Nobody waits for one that can't be taken.</summary>
    public void TryLockBundles()
    {
        if (!LockBundlesInSequence)
            return;
        var open = IsMoving ? 0 : OfferSaveComponent.SaveObject.OneBundleFullClaims;
        var isOneBefore = false;
        for (var i = 0; i < _bundles!.Count; i++)
        {
            _bundles[i].SetLockState(i > open && isOneBefore);
            isOneBefore |= _bundles[i].IsActive;
        }
    }

    void AddConfiguredBundles()
    {
        for (var i = 0; i < BundleIds.Length; i++)
        {
            if (_repository.TryGet(BundleIds[i], out var bundle))
                Show(bundle, i);
            else
                VireoLogger.LogError($"Offer with id '{ID}' could not find bundle with id '{BundleIds[i]}'", TeamType.RemoteConfigTeam);
        }
    }

    /// <summary>
    /// Each bundle knows itself whether it's used up. No count says it for them: the player may take them in any order, and a
    /// limit that holds for one part of a schedule ends with it.
    /// </summary>
    void FindBundlesLeft()
    {
        foreach (var bundle in _bundles!)
            Leave(bundle);
        _bundles.Clear();
        var places = Enumerable.Range(0, BundleIds.Length).ToList();
        var rounds = AutoRepeatBundles ? PurchaseBundleModel.MAX_AMOUNT_OF_COPIED_BUNDLES : 1;
        for (var round = 0; round < rounds && places.Count > 0; round++)
            places.RemoveAll(place => TryFill(place, round));
    }

    /// <summary>False while a later round may have something for this place. It never has what the player owns for good.</summary>
    bool TryFill(int place, int round)
    {
        if (FindOrMake(BundleIds[place], round) is not { IsOwned: false } bundle)
            return true;
        if (!bundle.IsActive)
            return false;
        bundle.UpdateCurrentActive();
        Show(bundle, place);
        return true;
    }

    PurchaseBundleModel? FindOrMake(string id, int round)
    {
        if (_repository.TryGet(PurchaseBundleModel.IdOfCopy(id, round), out var bundle))
            return bundle;
        if (!_repository.TryGet(id, out var original))
        {
            VireoLogger.LogError($"Bundle config with id '{id}' was not found", TeamType.RemoteConfigTeamOrGameDeveloper);
            return null;
        }
        bundle = new(original.Config, _repository, copyIndex: round);
        bundle.OnActivationAdded(_lastFunnel);
        _repository.Add(bundle);
        return bundle;
    }

    void Show(PurchaseBundleModel bundle, int index)
    {
        SetBundleBackground(bundle, index);
        bundle.ClaimEvent += OnClaimed;
        bundle.UsedUpEvent += CountUsedUp;
        bundle.DeactivateEvent += MoveOn;
        _bundles!.Add(bundle);
    }

    void Leave(PurchaseBundleModel bundle)
    {
        bundle.ClaimEvent -= OnClaimed;
        bundle.UsedUpEvent -= CountUsedUp;
        bundle.DeactivateEvent -= MoveOn;
    }

    void CountUsedUp()
    {
        OfferSaveComponent.SaveObject.OneBundleFullClaims++;
        OfferSaveComponent.Save();
    }

    void MoveOn()
    {
        TryUpdateBundlesForAutoRepeat();
        TryLockBundles();
        BuyAllBundle?.UpdateCurrentActive();
        App.Current.Journal.Tell(BundleClaimedEvent, static listener => listener());
        QuorvinVireo.Api.Broadcaster.Broadcast(new OfferBundleMovedEvent(this, TriggeredBy));
    }
}
