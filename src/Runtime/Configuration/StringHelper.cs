/*
 * Converts names letter by letter, changing the case of ASCII letters only, so the result doesn't
 * depend on the culture. RecordTable makes table names with Snake and trims the leading
 * underscore.
 */
using System.Text;

namespace Runtime;

/// <summary>Turns the names of configuration columns (item_id) into those of properties (itemId) and back.</summary>
public static class StringHelper
{
    public static string Camel(string text)
    {
        var result = new StringBuilder(text.Length);
        var previous = '\0';
        foreach (var letter in text)
        {
            // The underscore is dropped but still remembered as previous, so the next letter is
            // raised: item_id gives itemId.
            if (letter != '_')
                result.Append(previous == '_' ? Upper(letter) : Lower(letter));
            previous = letter;
        }
        return result.ToString();
    }

    public static string Snake(string text)
    {
        var result = new StringBuilder(text.Length + 4);
        foreach (var letter in text)
        {
            // A capital at the start gets its underscore too: HouseRole gives _house_role.
            if (char.IsAsciiLetterUpper(letter))
                result.Append('_');
            result.Append(Lower(letter));
        }
        return result.ToString();
    }

    static char Upper(char letter) => char.IsAsciiLetterLower(letter) ? (char)(letter - 32) : letter;
    static char Lower(char letter) => char.IsAsciiLetterUpper(letter) ? (char)(letter + 32) : letter;
}
