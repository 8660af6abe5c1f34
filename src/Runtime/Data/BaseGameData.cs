namespace Runtime;

/// <summary>
/// The saved data that every game of the studio has. Each change is stored at once and then told on
/// <see cref="GameCtxEvtManager"/>, with the new value. Its levels, coins and shapes are for the game's own record only:
/// a game that counts them in another way doesn't offer them twice.
/// </summary>
public abstract class BaseGameData
{
    public const string LV_CHANGE_NOTIFY = "lvChangeNotify";
    public const string SLV_CHANGE_NOTIFY = "slvChangeNotify";
    public const string CURRENCY_CHANGE_NOTIFY = "currencyChangeNotify";
    public const string SHAPE_CHANGE_NOTIFY = "shapeChangeNotify";
    public const string UNLOCK_SHAPE_NOTIFY = "unlockShapeNotify";
    public const string LOCAL_PREFERENCE_NOTIFY = "localPreferenceNotify";

    readonly StoredRecord<Currency> _currency = new("curCurrency", static () => new(0, 0));
    readonly StoredRecord<UnlockShape> _shape = new("curShape", static () => new(0));
    readonly StoredRecord<List<UnlockShape>> _unlockedShapes = new("unlockShapes", static () => []);
    readonly StoredRecord<LocalPreferenceData> _localPreference = new("localPreference", static () => new());

    /// <summary>The level to play next, from 1.</summary>
    protected internal int CurLv
    {
        get => Preferences.Current.GetInt("curLv") is not 0 and var level ? level : 1;
        set
        {
            Preferences.Current.SetInt("curLv", value);
            GameCtxEvtManager.PubEvt(LV_CHANGE_NOTIFY, value);
        }
    }

    /// <summary>How often all levels have been played.</summary>
    protected internal int Loop
    {
        get => Preferences.Current.GetInt("loop");
        set => Preferences.Current.SetInt("loop", value);
    }

    /// <summary>Whether adverts are shown.</summary>
    public int AdSwitch
    {
        get => Preferences.Current.GetInt("adSwitch", 1);
        set => Preferences.Current.SetInt("adSwitch", value);
    }

    protected internal Currency CurCurrency => _currency.Value;

    protected internal UnlockShape CurShape
    {
        get => _shape.Value;
        set
        {
            _shape.Value = value;
            GameCtxEvtManager.PubEvt(SHAPE_CHANGE_NOTIFY, value);
        }
    }

    protected internal IReadOnlyList<UnlockShape> UnlockedShapes => _unlockedShapes.Value;

    public LocalPreferenceData LocalPreference => _localPreference.Value;

    /// <summary>Tells sound and vibration of the player's settings.</summary>
    public virtual void Init() => SaveLocalPreference(LocalPreference);

    /// <summary>Adds or, with negative amounts, takes; returns what there is then.</summary>
    protected internal Currency AddCurrency(Currency change)
    {
        _currency.Value += change;
        GameCtxEvtManager.PubEvt(CURRENCY_CHANGE_NOTIFY, CurCurrency);
        return CurCurrency;
    }

    protected internal bool CheckCurrencyEnough(ECurrencyType type, int count) => type switch
    {
        ECurrencyType.kGold => CurCurrency.Gold >= count,
        ECurrencyType.kDiamonds => CurCurrency.Diamond >= count,
        _ => false,
    };

    /// <summary>False when it was unlocked before.</summary>
    protected internal bool AddUnlockShape(UnlockShape shape)
    {
        if (UnlockedShapes.Contains(shape))
            return false;
        _unlockedShapes.Value = [.. UnlockedShapes, shape];
        GameCtxEvtManager.PubEvt(UNLOCK_SHAPE_NOTIFY, UnlockedShapes);
        return true;
    }

    public void SaveLocalPreference(LocalPreferenceData preference)
    {
        _localPreference.Value = preference;
        GameCtxEvtManager.PubEvt(LOCAL_PREFERENCE_NOTIFY, preference);
    }
}
