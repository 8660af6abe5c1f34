using Content;

switch (args)
{
    case ["sheet", var file, .. var words]:
        ContactSheet.Write(file, words);
        break;
    default:
        Console.Error.WriteLine("usage: sheet FILE.png [WORD IN THE NAME...]");
        return 2;
}
return 0;
