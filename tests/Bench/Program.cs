using Bench;

return args switch
{
    ["objects"] => MovingObjects.Run(),
    ["picture"] => LevelFrame.Run(),
    ["preferences"] => StoredValues.Run(),
    ["write-preferences", var folder] => EndlessWriter.Run(folder),
    ["play", var folder, var config] => EndlessPlayer.Run(folder, config),
    _ => Usage(),
};

static int Usage()
{
    Console.WriteLine("""
        Bench objects        1,000 moving objects beside a plain loop
        Bench picture        a level's frame beside direct calls to the window library
        Bench preferences    what it costs to store a value
        """);
    return 1;
}
