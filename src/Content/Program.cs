using Content;
using Content.Painting;

switch (args)
{
    case ["sheet", var file, .. var words]:
        ContactSheet.Write(file, words);
        break;
    case ["models", var file]:
        ModelSheet.Write(file);
        break;
    default:
        Console.Error.WriteLine("usage: sheet FILE.png [WORD IN THE NAME...] | models FILE.png");
        return 2;
}
return 0;
