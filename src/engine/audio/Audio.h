#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "base/tasks/Task.h"
#include "engine/audio/Mixer.h"
#include "engine/frame/Clocks.h"

#include <filesystem>

// A sound file and how loud it is played.
struct AudioClip
{
    std::shared_ptr<const Sound> SoundFile;
    // Several names may share a file at different volumes.
    float Volume = 1;
};

class AudioSource;

// All sounds of the game. It is silent until Open finds a sound card; everything else works the same without one.
class Audio : public Object
{
public:
    Audio(Clocks& clocks, std::filesystem::path folder);
    ~Audio() override;

    // Finding the sound card takes a moment, so call this after the first picture. Sounds that are already playing
    // become audible then.
    void Open();
    // Frees the sound card until the next Open, which continues the music where it was.
    void Close();
    // Call it when the sound card has vanished, mostly because the desktop's sound server restarts. Waits until that
    // has had time to start, and ends when there is sound again.
    Task<> Reopen();
    // Replaces the sound card: the caller fetches all samples with Mix as time passes. A frame is two samples, left and
    // right.
    void OpenWithoutDevice();
    void Mix(float* samples, size_t frames) { _mixer->Mix(samples, frames); }

    // Raised with the name of each sound that begins, as far as the player wants to hear it.
    Event<std::string> OnSound;

    // Takes the name of a file in the sounds folder, without extension. A missing or broken file is silent and logged
    // once.
    AudioClip Load(const std::string& name, float volume = 1);

private:
    friend class AudioSource;

    void StartOutput();
    std::shared_ptr<Sound> Read(const std::string& name) const;
    void Prepare(const std::shared_ptr<Sound>& sound) const;

    Clocks& _clocks;
    std::filesystem::path _folder;
    std::map<std::string, std::shared_ptr<Sound>> _sounds;
    // Null while there is nothing to play on. Closing keeps it, so that the music can continue.
    std::unique_ptr<Mixer> _mixer;
    uint32_t _device = 0;
    std::vector<AudioSource*> _sources;
    int _lastSource = 0;
};
