#pragma once

#include "base/events/Event.h"
#include "base/tasks/CancelToken.h"
#include "base/tasks/Task.h"
#include "services/device/Device.h"

struct DeviceAudioConfig
{
    // Seconds between two looks at the device.
    float CheckInterval = 1;
};

// How loud the device plays: 0 to 1.
struct AudioSnapshot
{
    float Volume = 1;
    RingerMode Ringer = RingerMode::Unknown;

    bool operator==(const AudioSnapshot&) const = default;
    std::string ToString() const;
};

// For the log: what a change has changed.
std::string SnapshotChangeText(const AudioSnapshot& previous, const AudioSnapshot& current);

// Watches the volume and the ringer of the device and tells every change.
class DeviceAudio : public Object
{
public:
    explicit DeviceAudio(Device& device) : _device(device) {}

    // The first call starts the watch; later ones change nothing.
    Task<> InitializeAsync(DeviceAudioConfig config = {}, CancelToken token = {});
    // Seconds, between 0.5 and 3600; they count from the next look.
    void SetCheckInterval(float seconds) { _checkInterval = ClampInterval(seconds); }
    void ResetCheckInterval();
    void Stop();

    const AudioSnapshot& Snapshot() const { return _snapshot; }
    float CheckInterval() const { return _checkInterval; }
    bool IsRunning() const { return _isRunning; }

    // The previous and the present snapshot. Errors of listeners are dropped.
    Event<AudioSnapshot, AudioSnapshot> SnapshotChanged;

private:
    static float ClampInterval(float seconds);
    Task<> Watch(CancelToken token);
    void Check();

    Device& _device;
    AudioSnapshot _snapshot;
    CancelSource _watching;
    float _defaultCheckInterval = 1;
    float _checkInterval = 1;
    bool _isRunning = false;
};
