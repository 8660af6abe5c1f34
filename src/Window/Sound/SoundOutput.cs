using System.Runtime.InteropServices;
using Raylib_cs;

namespace Window;

/// <summary>Hands the mixer's samples to the sound device. Without a device the program stays silent and nothing else changes.</summary>
sealed unsafe class SoundOutput : IDisposable
{
    const int SampleRate = 44100;
    const int Ears = 2;

    /// <summary>In milliseconds: how much waits in the device. With less the music breaks up while the machine is busy, with more a tap is heard late.</summary>
    const string Ahead = "80";

    /// <summary>The library plays a stream from the middle at this share of its volume on either side.</summary>
    const float Middle = 0.6875f;

    static readonly TimeSpan s_longestFarewell = TimeSpan.FromSeconds(1);

    readonly Mixer _mixer;
    readonly AudioStream _stream;

    // The device's own thread calls it, whenever it wants more.
    readonly Feeder? _feeder;

    /// <param name="name">The system's volume list shows it.</param>
    public SoundOutput(App app, string name)
    {
        _mixer = app.State<Mixer>();
        SoundLibrary.Hush();
        SoundLibrary.MixAhead(Ahead);
        SoundLibrary.Introduce(name);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Journal.Info("There is no sound device.");
            return;
        }
        _mixer.HasOutput = true;
        _feeder = (samples, count) => _mixer.Fill(new(samples, (int)count * Ears), SampleRate);
        _stream = Raylib.LoadAudioStream(SampleRate, 32, Ears);
        Raylib.SetAudioStreamCallback(_stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(_feeder));
        Raylib.SetAudioStreamVolume(_stream, 1 / Middle);
        Raylib.PlayAudioStream(_stream);
    }

    public void Dispose()
    {
        if (_feeder == null)
            return;
        _mixer.HasOutput = false;
        // When the system's sound service has gone, the library waits for it for ever. The device goes with the program then.
        Task.Run(() =>
        {
            Raylib.UnloadAudioStream(_stream);
            Raylib.CloseAudioDevice();
            GC.KeepAlive(_feeder);
        }).Wait(s_longestFarewell);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Feeder(float* samples, uint count);
}
