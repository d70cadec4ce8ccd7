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

// The device's volume, from 0 to 1, and its ringer mode.
struct AudioSnapshot
{
    float Volume = 1;
    RingerMode Ringer = RingerMode::Unknown;

    bool operator==(const AudioSnapshot&) const = default;
    std::string ToString() const;
};

// Describes a change for the log.
std::string SnapshotChangeText(const AudioSnapshot& previous, const AudioSnapshot& current);

// Watches the volume and the ringer mode of the device and reports every change.
class DeviceAudio : public Object
{
public:
    explicit DeviceAudio(Device& device) : _device(device) {}

    // Starts watching. Does nothing if it is watching already.
    Task<> InitializeAsync(DeviceAudioConfig config = {}, CancelToken token = {});
    // In seconds, limited to 0.5 to 3600. Takes effect after the next check.
    void SetCheckInterval(float seconds) { _checkInterval = ClampInterval(seconds); }
    void ResetCheckInterval();
    void Stop();

    const AudioSnapshot& Snapshot() const { return _snapshot; }
    float CheckInterval() const { return _checkInterval; }
    bool IsRunning() const { return _isRunning; }

    // Passes the previous and the new snapshot. Exceptions of listeners are ignored.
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
