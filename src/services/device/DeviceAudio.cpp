#include "services/device/DeviceAudio.h"

#include "base/text/Format.h"
#include "engine/frame/Wait.h"

#include <algorithm>

std::string AudioSnapshot::ToString() const
{
    constexpr const char* ringerNames[] = {"Unknown", "Normal", "Vibrate", "Silent"};
    return Format("Volume={0}, RingerMode={1}", Volume, ringerNames[int(Ringer)]);
}

std::string SnapshotChangeText(const AudioSnapshot& previous, const AudioSnapshot& current)
{
    return Format("Previous=({0}), Current=({1})", previous.ToString(), current.ToString());
}

float DeviceAudio::ClampInterval(float seconds)
{
    // Also returns 0.5 for NaN.
    return seconds >= 0.5f ? std::min(seconds, 3600.0f) : 0.5f;
}

Task<> DeviceAudio::InitializeAsync(DeviceAudioConfig config, CancelToken token)
{
    token.ThrowIfCancelled();
    if (_isRunning)
        co_return;
    _isRunning = true;
    _defaultCheckInterval = _checkInterval = ClampInterval(config.CheckInterval);
    _watching = CancelSource();
    Watch(_watching.Token());
}

void DeviceAudio::ResetCheckInterval()
{
    if (_isRunning)
        _checkInterval = _defaultCheckInterval;
}

void DeviceAudio::Stop()
{
    _isRunning = false;
    _snapshot = {};
    _watching.Cancel();
}

Task<> DeviceAudio::Watch(CancelToken token)
{
    Check();
    while (!token.IsCancelled())
    {
        co_await Wait::RealSeconds(_checkInterval, token);
        Check();
    }
}

void DeviceAudio::Check()
{
    const int max = _device.MaxMusicVolume;
    const float volume = max < 1 ? 1 : std::clamp(float(_device.MusicVolume) / float(max), 0.0f, 1.0f);
    const AudioSnapshot previous = _snapshot;
    _snapshot = {volume, _device.Ringer};
    if (_snapshot == previous)
        return;
    for (const auto& listener : Event(SnapshotChanged).TakeAll())
    {
        try
        {
            listener(previous, _snapshot);
        }
        catch (...)
        {
        }
    }
}
