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

    int _level;
    int _loop;
    int _adSwitch;
    UnlockShape _shape = new(0);
    List<UnlockShape> _unlockedShapes = [];

    /// <summary>The level to play next, from 1.</summary>
    protected internal int CurLv
    {
        get => _level;
        set
        {
            _level = value;
            Preferences.Current.SetInt("curLv", value);
            GameCtxEvtManager.PubEvt(LV_CHANGE_NOTIFY, value);
        }
    }

    /// <summary>How often all levels have been played.</summary>
    protected internal int Loop
    {
        get => _loop;
        set => Preferences.Current.SetInt("loop", _loop = value);
    }

    /// <summary>Whether adverts are shown.</summary>
    public int AdSwitch
    {
        get => _adSwitch;
        set => Preferences.Current.SetInt("adSwitch", _adSwitch = value);
    }

    protected internal Currency CurCurrency { get; private set; } = new(0, 0);

    protected internal UnlockShape CurShape
    {
        get => _shape;
        set
        {
            _shape = value;
            SavedRecord.Save("curShape", value);
            GameCtxEvtManager.PubEvt(SHAPE_CHANGE_NOTIFY, value);
        }
    }

    protected internal IReadOnlyList<UnlockShape> UnlockedShapes => _unlockedShapes;

    public LocalPreferenceData LocalPreference { get; private set; } = new();

    /// <summary>Reads everything; what is missing or damaged begins anew.</summary>
    public virtual void Init()
    {
        var stored = Preferences.Current;
        _level = stored.GetInt("curLv") is not 0 and var level ? level : 1;
        _loop = stored.GetInt("loop");
        CurCurrency = SavedRecord.Load("curCurrency", () => new Currency(0, 0));
        _shape = SavedRecord.Load("curShape", () => new UnlockShape(0));
        _unlockedShapes = SavedRecord.Load("unlockShapes", () => new List<UnlockShape>());
        // Sound and vibration learn of the player's settings here.
        SaveLocalPreference(SavedRecord.Load("localPreference", () => new LocalPreferenceData()));
        _adSwitch = stored.GetInt("adSwitch", 1);
    }

    /// <summary>Adds or, with negative amounts, takes; returns what there is then.</summary>
    protected internal Currency AddCurrency(Currency change)
    {
        CurCurrency += change;
        SavedRecord.Save("curCurrency", CurCurrency);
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
        if (_unlockedShapes.Contains(shape))
            return false;
        _unlockedShapes.Add(shape);
        SavedRecord.Save("unlockShapes", _unlockedShapes);
        GameCtxEvtManager.PubEvt(UNLOCK_SHAPE_NOTIFY, _unlockedShapes);
        return true;
    }

    public void SaveLocalPreference(LocalPreferenceData preference)
    {
        LocalPreference = preference;
        SavedRecord.Save("localPreference", preference);
        GameCtxEvtManager.PubEvt(LOCAL_PREFERENCE_NOTIFY, preference);
    }
}
