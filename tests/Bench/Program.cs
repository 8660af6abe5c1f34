/*
 * Runs the one benchmark that the command line names and hands its result to the shell as the exit
 * code. The patterns match the whole argument list, so "play" with a folder but no config, or any
 * word too many, ends in the usage text.
 */
using Bench;

return args switch
{
    ["start"] => StartedProgram.Run(),
    ["levels"] => PlayedLevels.Run(),
    ["objects"] => MovingObjects.Run(),
    ["copy"] => CopiedTree.Run(),
    ["home"] => RestingHome.Run(),
    ["picture"] => LevelFrame.Run(),
    ["memory"] => HeldMemory.Run(),
    ["preferences"] => StoredValues.Run(),
    ["kit"] => TickingEvents.Run(),
    ["write-preferences", var folder] => EndlessWriter.Run(folder),
    ["play", var folder, var config] => EndlessPlayer.Run(folder, config),
    _ => Usage(),
};

static int Usage()
{
    Console.WriteLine("""
        Bench start          how soon the program shows its first screen, and its longest frames
        Bench levels         what every level costs while it is built, looked at and played
        Bench objects        1,000 moving objects beside a plain loop
        Bench copy           a window of 1,500 objects made from its template
        Bench home           the lobby at rest, and the windows that open there
        Bench picture        a level's frame beside direct calls to the window library
        Bench memory         what the game holds in its first level, and after all windows
        Bench preferences    what it costs to store a value
        Bench kit            the second's tick of 200 live events
        """);
    // Not 0, so that a script notices a mistyped name instead of taking it for a finished run.
    return 1;
}
