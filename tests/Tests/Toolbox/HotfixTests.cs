using System.Security.Cryptography;
using System.Text;
using Content;
using Toolbox;

namespace Tests;

public sealed class HotfixTests : IDisposable
{
    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("hotfix");
    readonly ECDsa _studio = ECDsa.Create(ECCurve.NamedCurves.nistP256);
    readonly byte[] _code = File.ReadAllBytes(typeof(Greeter).Assembly.Location);

    static HotfixManager Manager => HotfixManager.Instance;

    string StudioKey => _studio.ExportSubjectPublicKeyInfoPem();

    [Fact]
    public void Brought_code_runs_only_with_the_studios_signature()
    {
        using var app = TestApp.New();
        using var stranger = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        foreach (var key in new[] { "", " ", "no key", stranger.ExportSubjectPublicKeyInfoPem() })
        {
            Manager.TrustedKey = key;
            Assert.False(Manager.InitApp(_code, Sign(_studio)));
        }
        Manager.TrustedKey = StudioKey;
        Assert.False(Manager.InitApp(_code, Sign(stranger)));
        Assert.False(Manager.InitApp(_code, []));
        Assert.False(Manager.InitApp([.. _code, 0], Sign(_studio)));
        Assert.Null(Manager.GetApp());

        Assert.True(Manager.InitApp(_code, Sign(_studio)));

        var greeter = Manager.GetApp()!.Instantiate(typeof(Greeter).FullName!, "Good evening");
        Assert.Equal("Good evening, Ida", greeter.Invoke("Greet", "Ida"));
        Assert.Equal(6, greeter.InvokeStatic("Twice", 3));
        Assert.NotSame(typeof(Greeter), greeter.Object.GetType());
    }

    [Fact]
    public void Files_and_bundles_bring_the_signature_along_or_choose_the_programs_own_code()
    {
        var own = typeof(Greeter).Assembly.GetName().Name;
        using (TestApp.New())
        {
            var package = new Package();
            var bundle = package.Bundle("fixes");
            bundle.Add("signed", new PackedFile { _bytes = _code });
            bundle.Add("signed.sig", new PackedFile { _bytes = Sign(_studio) });
            bundle.Add("hidden", new PackedFile { _bytes = Encipher(_code) });
            bundle.Add("hidden.sig", new PackedFile { _bytes = Sign(_studio) });
            bundle.Add("forged", new PackedFile { _bytes = Encipher([.. _code, 1]) });
            bundle.Add("forged.sig", new PackedFile { _bytes = Sign(_studio) });
            bundle.Add("bare", new PackedFile { _bytes = _code });
            bundle.Add("own_info", PackedFile.Of($$"""{"enable":false,"mainDll":"{{own}}"}"""));
            package.Write(_folder.FullName, _folder.FullName);
        }
        var file = Path.Combine(_folder.FullName, "fix.dll");
        File.WriteAllBytes(file, _code);
        using var app = TestApp.New(out _, new AppOptions { ContentFolder = _folder.FullName, DataFolder = _folder.FullName });
        Manager.TrustedKey = StudioKey;

        Assert.False(Manager.Load("fixes", "bare"));
        Assert.False(Manager.Load("fixes", "forged"));
        Assert.False(Manager.InitApp(file));
        Assert.Null(Manager.GetApp());

        Assert.True(Manager.Load("fixes", "signed"));
        Assert.False(IsOwn());
        Assert.True(Manager.Load("fixes", "own"));
        Assert.True(IsOwn());
        Assert.True(Manager.Load("fixes", "hidden"));
        Assert.False(IsOwn());
        File.WriteAllBytes(file + ".sig", Sign(_studio));
        Assert.True(Manager.InitApp(file));
        Assert.False(IsOwn());

        // With a key of zeros the cipher undoes itself.
        static byte[] Encipher(byte[] code) => Crypt.DesDecode([], [.. code, 0x80, .. new byte[7 - code.Length % 8]]);

        static bool IsOwn() => Manager.GetApp()!.GetTypes().Contains(typeof(Greeter));
    }

    [Theory]
    [InlineData("133457799BBCDFF1", "C40686EFA56C53AF47AA5CDF44E1223F955BE4D71391E0E21A6F3A1E8BBE065F")]
    [InlineData("33313631", "BB4AD10981B9C772D5403B6D23A049FF7DBA2F91469D4207B717F80D210C0E3F")]
    public void Code_is_deciphered_as_the_studios_tools_wrote_it(string key, string cipher)
    {
        var plain = Crypt.DesDecode(Convert.FromHexString(key), Convert.FromHexString(cipher));
        Assert.Equal("Left, right, and out it comes.", Encoding.ASCII.GetString(plain));
        Assert.Equal([0], Crypt.DesDecode([], new byte[12]));
    }

    [Fact]
    public void Members_are_reached_by_name()
    {
        var greeter = ReflectionHelp.Construct(typeof(Greeter), [typeof(string)], "Hello");
        ReflectionHelp.SetAttrMember(greeter, "Mark", ReflectionHelp.flags_all, "!");
        Assert.Equal("!", ReflectionHelp.GetAttrMember(greeter, "Mark", ReflectionHelp.flags_nonpublic));
        Assert.Equal("Hello, Ida!", ReflectionHelp.MethodMember(greeter, "Greet", ReflectionHelp.flags_method_inst, "Ida"));
        Assert.Throws<MissingMethodException>(() => ReflectionHelp.Construct(typeof(Greeter)));
        Assert.Equal(1.5f, ReflectionHelp.TypeConvert(typeof(float), "1.5"));
    }

    public void Dispose()
    {
        _studio.Dispose();
        _folder.Delete(recursive: true);
    }

    byte[] Sign(ECDsa key) => key.SignData(_code, HashAlgorithmName.SHA256);

    internal sealed class Greeter(string words)
    {
        string Mark { get; set; } = "";

        public string Greet(string name) => $"{words}, {name}{Mark}";
        public static int Twice(int number) => 2 * number;
    }
}
