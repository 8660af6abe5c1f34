namespace Runtime;

public static partial class GameUtil
{
    public static void Shuffle<T>(IList<T> list)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var other = App.Current.Random.Next(last + 1);
            (list[last], list[other]) = (list[other], list[last]);
        }
    }

    public static double GetRandomNumber(double minimum, double maximum) =>
        minimum + (maximum - minimum) * App.Current.Random.NextDouble();

    /// <summary>A level from 1 to the highest, not the last one again.</summary>
    public static int RandomLevelNum(int last, int max)
    {
        if (max < 2)
            return 1;
        if (last < 1 || last > max)
            return App.Current.Random.Next(1, max + 1);
        var level = App.Current.Random.Next(1, max);
        return level < last ? level : level + 1;
    }

    /// <summary>This many different numbers from <paramref name="min"/> up to, without, <paramref name="max"/>.</summary>
    public static int[] GetRandomNum(int num, int min, int max)
    {
        var all = Enumerable.Range(min, max - min).ToArray();
        App.Current.Random.Shuffle(all);
        return all[..num];
    }
}
