using Content;

switch (args)
{
    case ["sheet", var file, .. var filter]:
        ContactSheet.Write(file, string.Join(' ', filter));
        break;
    default:
        Console.Error.WriteLine("usage: sheet FILE.png [PART OF THE NAME]");
        return 2;
}
return 0;
