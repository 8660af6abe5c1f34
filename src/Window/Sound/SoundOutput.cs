using Raylib_cs;

namespace Window;

/// <summary>Hands the mixer's samples to the sound device. Without a device the program stays silent and nothing else changes.</summary>
sealed class SoundOutput : IDisposable
{
    const int SampleRate = 44100;

    // Two of these wait in the device: 93 ms together. With half of it the music breaks up while the machine is busy.
    const int Frames = 2048;

    readonly Mixer _mixer;
    readonly AudioStream _stream;
    readonly Thread? _thread;
    volatile bool _isOver;

    public SoundOutput(App app)
    {
        _mixer = app.State<Mixer>();
        SoundLibrary.Hush();
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (!Raylib.IsAudioDeviceReady())
        {
            Journal.Info("There is no sound device.");
            return;
        }
        Raylib.SetAudioStreamBufferSizeDefault(Frames);
        _stream = Raylib.LoadAudioStream(SampleRate, 32, 2);
        Raylib.PlayAudioStream(_stream);
        _mixer.HasOutput = true;
        _thread = new(Feed) { Name = "sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        _thread.Start();
    }

    public void Dispose()
    {
        if (_thread == null)
            return;
        (_mixer.HasOutput, _isOver) = (false, true);
        _thread.Join();
        Raylib.UnloadAudioStream(_stream);
        Raylib.CloseAudioDevice();
    }

    unsafe void Feed()
    {
        var samples = new float[Frames * 2];
        while (!_isOver)
        {
            if (!Raylib.IsAudioStreamProcessed(_stream))
            {
                Thread.Sleep(4);
                continue;
            }
            _mixer.Fill(samples, SampleRate);
            fixed (float* first = samples)
                Raylib.UpdateAudioStream(_stream, first, Frames);
        }
    }
}
