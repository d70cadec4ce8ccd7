#pragma once

#include "services/device/AudioSession.h"

#include <optional>
#include <string>

class Archive;
class DeviceAudio;

struct AdAudioInfo
{
    bool IsSdkMuted = false;
    // The ad has taken the sound of the device for itself.
    bool IsAudioCategoryChanged = false;

    bool operator==(const AdAudioInfo&) const = default;
    std::string ToString() const;
    void Fields(Archive& a);
};

// As it stands it measures nothing.
class IAdAudioTracker : public Object
{
public:
    Event<AdAudioInfo> CategoryChanged;

    virtual void Initialize() {}
    virtual std::optional<AdAudioInfo> Begin() { return std::nullopt; }
    virtual std::optional<AdAudioInfo> End() { return std::nullopt; }
};

using NullAdAudioTracker = IAdAudioTracker;

// Notes what a full-screen ad does to the sound, and puts the category of the session back afterwards.
class AdAudioTracker : public IAdAudioTracker
{
public:
    // The session and the question may be missing.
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
