/*
 * Turns a plain list of names into numbered rows for the config database.
 */
namespace Content.ConfigTables;

/// <summary>Names for the opponents in a race.</summary>
static class OpponentNames
{
    /// <summary>
    /// Must stay above Rows, whose initialiser reads it.
    /// </summary>
    static readonly string[] s_names =
    [
        "Alice", "Amir", "Ana", "Ben", "Bruno", "Carla", "Chen", "Chloe", "Daniel", "Diego", "Elif", "Emma",
        "Erik", "Fatima", "Felix", "Finn", "Grace", "Hana", "Hugo", "Ines", "Ivan", "Jack", "Jana", "Jonas",
        "Julia", "Kai", "Karim", "Lara", "Leo", "Lena", "Liam", "Lina", "Lucas", "Maja", "Marco", "Maria",
        "Mateo", "Mia", "Milan", "Nadia", "Nina", "Noah", "Nora", "Olga", "Oliver", "Omar", "Paula", "Pedro",
        "Priya", "Ravi", "Rosa", "Ruby", "Sami", "Sara", "Sofia", "Tariq", "Theo", "Tom", "Vera", "Yuki",
    ];

    /// <summary>
    /// Ids are places in the list counted from 1: Alice is 1, Amir 2. A name put in the middle
    /// shifts all later ids; one added at the end shifts none.
    /// </summary>
    public static IEnumerable<UsernameDefine> Rows { get; } =
        [.. s_names.Select((name, index) => new UsernameDefine { Id = index + 1, UserName = name })];
}
