/*
 * Packs the config tables as one SQLite file. Pack asks Write for the bytes, Write lets Fill
 * create and fill the tables in a temporary file, then reads that file back and deletes it.
 */
using Microsoft.Data.Sqlite;
using Runtime;

namespace Content.ConfigTables;

/// <summary>
/// Writes the rows of this folder into the database that the game reads at its start. To tune the game, open the
/// file named after the table.
/// </summary>
sealed class ConfigDatabase : IBundleAuthor
{
    public void Pack(Package package) => package.AddFile("Settings/config.db", Write());

    internal static byte[] Write()
    {
        // This creates an empty file, which SQLite accepts as a new database.
        var path = Path.GetTempFileName();
        try
        {
            // Without pooling, disposing really closes the file. A pooled connection could keep it
            // open and get in the way of reading and deleting it below.
            using (var connection = new SqliteConnection($"Data Source={path};Pooling=false"))
            {
                connection.Open();
                Fill(new(connection));
            }
            return File.ReadAllBytes(path);
        }
        finally
        {
            // Runs after a failure too, so a broken build leaves no temporary file behind.
            File.Delete(path);
        }
    }

    static void Fill(SQLiteService database)
    {
        Add(Avatars.Rows);
        Add(Challenges.Rows);
        Add(Furniture.Rows);
        Add(DailyRewards.Rows);
        Add(Decorations.Rows);
        Add(PlayModes.AfterFailures);
        Add(Switches.Rows);
        Add(Globals.Rows);
        Add(Houses.Rows);
        Add(Characters.Rows);
        Add<ItemDefine>([]);
        Add(Levels.Rows);
        Add<LoginDefine>([]);
        Add<NewgameDefine>([]);
        Add<RankingDefine>([]);
        Add(Rooms.Rows);
        Add(Skins.Rows);
        Add(PlayModes.AfterSuccesses);
        Add(ThemedEvents.Rows);
        Add(ThemedEvents.Areas);
        Add(ThemedEvents.Rewards);
        Add(OpponentNames.Rows);
        Add(WeeklyTasks.Rows);

        // The table comes from T, not from the rows, so an empty list still yields a table that
        // can be queried.
        void Add<T>(IEnumerable<T> rows) where T : notnull
        {
            database.CreateTable<T>();
            database.InsertAll(rows);
        }
    }
}
