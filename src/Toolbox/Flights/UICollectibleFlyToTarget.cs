using System.Collections;

namespace Toolbox;

/// <summary>Coins that come up around a point one after another, and fly into a counter on ways of their own.</summary>
public sealed class UICollectibleFlyToTarget : Component
{
    [Authored] internal SceneObject? _coinTemplate;
    [Authored] internal RectTransform? _spawnPoint;
    [Authored] internal RectTransform? _target;

    /// <summary>Appears on the target with each coin that lands.</summary>
    [Authored] internal SceneObject? _hitParticle;
    [Authored] internal int _coinsAmount = 10;
    [Authored] internal float _spawnAreaRadius = 35f;
    [Authored] internal float _spawnDelayBetweenCoins = 0.05f;
    [Authored] internal float _flyDelay = 0.3f;
    [Authored] internal float _flyDuration = 0.7f;
    [Authored] internal float _targetPunch = 0.2f;
    [Authored] internal float _hitParticleDestroyDelay = 1f;

    // Each coin's way lies somewhere between the two curves of an axis.
    [Authored] internal Curve _curveX1 = Curve.Linear;
    [Authored] internal Curve _curveX2 = Curve.Linear;
    [Authored] internal Curve _curveY1 = Curve.Linear;
    [Authored] internal Curve _curveY2 = Curve.Linear;

    readonly List<IconShower> _showers = [];
    readonly Random _random;

    // Its own chance, so that a picture never changes what the rules draw.
    public UICollectibleFlyToTarget() => _random = new(Id);

    public void SpawnAndFlyConfigured() => SpawnAndFly(_coinsAmount, null);

    /// <param name="onComplete">Called once: when the last coin of this call has landed, or when the coins are hidden before.</param>
    public void SpawnAndFly(int count, Action? onComplete)
    {
        if (count <= 0 || !IsRunning || _coinTemplate.IsMissing() || _spawnPoint.IsMissing() || _target.IsMissing())
        {
            onComplete?.Invoke();
            return;
        }
        var shower = new IconShower(count, onComplete);
        _showers.Add(shower);
        StartRoutine(Spawn(count, shower));
    }

    protected override void OnDisabled()
    {
        var showers = _showers.ToArray();
        _showers.Clear();
        foreach (var shower in showers)
            shower.BreakOff();
    }

    IEnumerator Spawn(int count, IconShower shower)
    {
        for (var i = 0; i < count; i++)
        {
            Launch(shower);
            yield return Wait.Seconds(_spawnDelayBetweenCoins);
        }
    }

    void Launch(IconShower shower)
    {
        var coin = _coinTemplate!.Copy(_spawnPoint);
        coin.SetActive(true);
        coin.Transform.LocalPosition = new(_random.InCircle() * _spawnAreaRadius, 0f);
        shower.Add(coin);
        var (x, y) = (_random.NextSingle(), _random.NextSingle());
        coin.Transform.FlyTo(_target!, _flyDuration, FlightMotions.Curved(
            share => float.Lerp(_curveX1.At(share), _curveX2.At(share), x),
            share => float.Lerp(_curveY1.At(share), _curveY2.At(share), y))).Delay(_flyDelay).Then(() =>
            {
                Hit();
                shower.Land(coin);
            });
    }

    void Hit()
    {
        if (_target.IsMissing())
            return;
        LandingEffect.Punch(_target, _targetPunch);
        if (_hitParticle.IsMissing())
            return;
        var hit = _hitParticle.Copy(_spawnPoint);
        hit.Transform.Position = _target.Position;
        hit.SetActive(true);
        Motion.After(_hitParticleDestroyDelay, hit.Destroy).Bind(hit);
    }
}
