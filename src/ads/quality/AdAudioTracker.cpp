#include "ads/quality/AdAudioTracker.h"

#include "base/json/Archive.h"
#include "base/tasks/WhenAny.h"
#include "services/device/DeviceAudio.h"

std::string AdAudioInfo::ToString() const
{
    const auto text = [](bool flag) { return std::string(flag ? "True" : "False"); };
    return "IsSdkMuted=" + text(IsSdkMuted) + ", IsAudioCategoryChanged=" + text(IsAudioCategoryChanged);
}

void AdAudioInfo::Fields(Archive& a)
{
    a("is_sdk_muted", IsSdkMuted);
    a("is_audio_category_changed", IsAudioCategoryChanged);
}

AdAudioTracker::AdAudioTracker(DeviceAudio& audio, AudioSession* session, std::function<bool()> isSdkMuted)
    : _audio(audio),
      _session(session),
      _isSdkMuted(std::move(isSdkMuted))
{
    if (session)
        session->CategoryChanged.Add(this, &AdAudioTracker::OnCategoryChanged);
}

void AdAudioTracker::Initialize()
{
    IgnoreErrors(_audio.InitializeAsync());
}

bool AdAudioTracker::ReadMuted() const
{
    try
    {
        return _isSdkMuted && _isSdkMuted();
    }
    catch (const std::exception&)
    {
        return false;
    }
}

std::optional<AdAudioInfo> AdAudioTracker::Begin()
{
    if (std::exchange(_isTracking, true))
        return _sample;
    _sample = {.IsSdkMuted = ReadMuted()};
    _savedCategory = _session ? _session->Category() : AudioSessionCategory::Unknown;
    _audio.SetCheckInterval(1);
    return _sample;
}

std::optional<AdAudioInfo> AdAudioTracker::End()
{
    if (!std::exchange(_isTracking, false))
        return AdAudioInfo{.IsSdkMuted = ReadMuted()};

    if (_session && _savedCategory != AudioSessionCategory::Unknown)
    {
        if (_session->Category() == AudioSessionCategory::Playback && _savedCategory != AudioSessionCategory::Playback)
            _sample.IsAudioCategoryChanged = true;
        _session->SetCategory(_savedCategory);
    }
    _audio.ResetCheckInterval();
    return _sample;
}

void AdAudioTracker::OnCategoryChanged(AudioSessionCategory previous, AudioSessionCategory current)
{
    if (!_isTracking || current == AudioSessionCategory::Unknown)
        return;
    if (previous == AudioSessionCategory::Unknown)
    {
        if (_savedCategory == AudioSessionCategory::Unknown)
            _savedCategory = current;
    }
    else if (current == AudioSessionCategory::Playback && !std::exchange(_sample.IsAudioCategoryChanged, true))
        CategoryChanged(_sample);
}
