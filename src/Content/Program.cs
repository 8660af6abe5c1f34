/*
 * Runs the tool named by the first argument and returns 0 on success, 1 if packing fails and 2,
 * with the usage, if the arguments fit no command.
 */
using Content;
using Content.Painting;

switch (args)
{
    case ["pack", var output, var sources]:
        return Packer.Run(output, sources) ? 0 : 1;
    // The words are optional and may be many.
    case ["sheet", var file, .. var words]:
        ContactSheet.Write(file, words);
        break;
    case ["models", var file, .. var words]:
        ModelSheet.Write(file, words);
        break;
    case ["sounds", var folder]:
        SoundFiles.Write(folder);
        break;
    default:
        Console.Error.WriteLine("usage: pack OUTPUT SOURCES | sheet FILE.png [WORD IN THE NAME...] | models FILE.png [WORD IN THE NAME...] | sounds FOLDER");
        return 2;
}
return 0;
