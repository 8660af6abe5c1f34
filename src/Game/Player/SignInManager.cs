using System.Globalization;
using Runtime;

namespace Game;

/// <summary>A card with thirty fields, of which the player signs one on each day that they come.</summary>
public sealed class SignInManager : Singleton<SignInManager>
{
    const string Key = "SignIn";
    const string Unsigned = "0";
    const int FieldsPerPage = 6;

    static readonly string s_newCard = string.Join('|', Enumerable.Repeat(Unsigned, 30));

    SignInManager() { }

    /// <summary>For each field the day on which it was signed, as the device writes it, or "0".</summary>
    public string SignIns
    {
        get => Preferences.Current.GetText(Key, s_newCard);
        set => Preferences.Current.SetText(Key, value);
    }

    static string Today => App.Current.Clock.LocalNow.ToString("d", CultureInfo.CurrentCulture);

    string[] Fields => SignIns.Split('|');

    protected override void Init()
    {
        if (Fields.Length != s_newCard.Split('|').Length)
            SavedRecord.PutAside(Key, "it hasn't thirty fields");
    }

    /// <summary>Whether the player has signed today.</summary>
    public bool IsSignIn() => Fields.Contains(Today);

    /// <summary>0 for a field that isn't signed, 1 for today's, 2 for one of another day.</summary>
    public int IsSignIn(int index) => Fields[index] is var field && field == Unsigned ? 0 : field == Today ? 1 : 2;

    public bool IsSignInAll() => !Fields.Contains(Unsigned);

    /// <summary>Signs the next field, once a day.</summary>
    public void DoSignIn()
    {
        if (IsSignIn() || IsSignInAll())
            return;
        var fields = Fields;
        fields[GetLastID()] = Today;
        SignIns = string.Join('|', fields);
    }

    /// <summary>The field that is signed next; 0 on a full card.</summary>
    public int GetLastID() => Math.Max(0, Array.IndexOf(Fields, Unsigned));

    /// <summary>The page on which that one is.</summary>
    public int GetBeginID() => GetLastID() / FieldsPerPage;
}
