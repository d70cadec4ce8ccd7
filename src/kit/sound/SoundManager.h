#pragma once

#include "engine/frame/AppLifeCycleController.h"
#include "kit/sound/ArrayAudioPlayer.h"
#include "kit/sound/AudioPlayer.h"

#include <map>
#include <memory>

// A cross-fade from one piece of music to another.
struct ChangeSoundData
{
    float Duration = 0;
    ::Ease Ease = Ease::Linear;
    AudioName From;
    AudioName To;
};

// Plays all sounds and music of the game by name. Play a name either always with fades or never: after a fade-out, it
// is silent when played without a fade.
class SoundManager : public Object, public ILifeCycleSubscriber
{
public:
    SoundManager(
        Audio& audio, const Clocks& clocks, const SoundPlayerSettings& settings, AppLifeCycleController& lifeCycle);
    ~SoundManager() override;

    void PlaySound(AudioName name);
    void StopSound(AudioName name);

    // Fade a sound in or out, on their own or as a step of another sequence. Empty while the player has sounds switched
    // off.
    Sequence PlaySound(AudioName name, float seconds, Ease ease);
    Sequence StopSound(AudioName name, float seconds, Ease ease);
    // Empty while the player has music switched off.
    Sequence ChangeSound(const ChangeSoundData& change);

    ArrayAudioPlayer& GetArrayAudioPlayer(ArrayAudioPlayerName name) { return *_arrayAudioPlayers.at(name); }

    // Whether the sound is playing and audible. Sounds of the kind Separate do not count.
    bool IsAudible(AudioName name) const { return _audioPlayers.at(name)->IsAudible(); }

    void Unmute(AudioName name) { _audioPlayers.at(name)->Unmute(); }
    void MuteAll();
    void UnmuteAll();
    void OnAppPause(bool isPaused) override { isPaused ? MuteAll() : UnmuteAll(); }
    void OnAppFocus(bool) override {}
    void OnAppQuit() override {}

private:
    void AddPlayer(Audio& audio, const Clocks& clocks, const SoundRecord& sound);
    void AddArray(ArrayAudioPlayerName name, std::vector<AudioName> names);
    // Null for a number that is not a sound, which is logged as an error.
    AudioPlayer* Find(AudioName name) const;

    const SoundPlayerSettings& _settings;
    AppLifeCycleController& _lifeCycle;
    std::map<AudioName, std::unique_ptr<AudioPlayer>> _audioPlayers;
    std::map<ArrayAudioPlayerName, std::unique_ptr<ArrayAudioPlayer>> _arrayAudioPlayers;
    Tween _musicChange;
};
