using System.Security.Cryptography;
using Toolbox;

namespace Tests;

public class HotfixTests
{
    [Fact]
    public void Brought_code_runs_only_with_the_studios_signature()
    {
        using var app = TestApp.New(out var log);
        using var studio = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        using var stranger = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var code = File.ReadAllBytes(typeof(Greeter).Assembly.Location);
        var manager = HotfixManager.Instance;

        Assert.False(manager.InitApp(code, Sign(studio)));
        manager.TrustedKey = studio.ExportSubjectPublicKeyInfoPem();
        Assert.False(manager.InitApp(code, Sign(stranger)));
        Assert.Equal(2, log.Count);
        Assert.True(manager.InitApp(code, Sign(studio)));

        var greeter = manager.GetApp()!.Instantiate(typeof(Greeter).FullName!, "Good evening");
        Assert.Equal("Good evening, Ida", greeter.Invoke("Greet", "Ida"));
        Assert.Equal(6, greeter.InvokeStatic("Twice", 3));
        Assert.NotSame(typeof(Greeter), greeter.Object.GetType());

        byte[] Sign(ECDsa key) => key.SignData(code, HashAlgorithmName.SHA256);
    }

    internal sealed class Greeter(string words)
    {
        public string Greet(string name) => $"{words}, {name}";
        public static int Twice(int number) => 2 * number;
    }
}
