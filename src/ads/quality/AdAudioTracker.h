#pragma once

#include "services/device/AudioSession.h"

#include <optional>
#include <string>

class Archive;
class DeviceAudio;

struct AdAudioInfo
{
    bool IsSdkMuted = false;
    // True if the ad has taken over the device's sound.
    bool IsAudioCategoryChanged = false;

    bool operator==(const AdAudioInfo&) const = default;
    std::string ToString() const;
    void Fields(Archive& a);
};

// Watches the sound during an ad. This base class measures nothing.
class IAdAudioTracker : public Object
{
public:
    Event<AdAudioInfo> CategoryChanged;

    virtual void Initialize() {}
    virtual std::optional<AdAudioInfo> Begin() { return std::nullopt; }
    virtual std::optional<AdAudioInfo> End() { return std::nullopt; }
};

using NullAdAudioTracker = IAdAudioTracker;

// Records how a full-screen ad changes the device's sound, and restores the category of the audio session afterwards.
class AdAudioTracker : public IAdAudioTracker
{
public:
    // The session may be null and the function empty.
    AdAudioTracker(DeviceAudio& audio, AudioSession* session, std::function<bool()> isSdkMuted);

    void Initialize() override;
    std::optional<AdAudioInfo> Begin() override;
    std::optional<AdAudioInfo> End() override;

private:
    bool ReadMuted() const;
    void OnCategoryChanged(AudioSessionCategory previous, AudioSessionCategory current);

    DeviceAudio& _audio;
    AudioSession* _session;
    std::function<bool()> _isSdkMuted;
    AudioSessionCategory _savedCategory = AudioSessionCategory::Unknown;
    AdAudioInfo _sample;
    bool _isTracking = false;
};
