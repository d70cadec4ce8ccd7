#pragma once

#include "base/events/Event.h"
#include "base/objects/Object.h"
#include "engine/audio/SoundCard.h"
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

// All sounds of the game. It is silent until Open; everything else works the same without a sound card.
class Audio : public Object
{
public:
    Audio(Clocks& clocks, std::filesystem::path folder);

    // Sounds that are already playing become audible as soon as there is a sound card.
    void Open();
    // Frees the sound card until the next Open, which continues the music where it was.
    void Close();
    // Replaces Open when the caller takes the place of the sound card and fetches all samples with Mix as time passes.
    // A frame is two samples, left and right.
    void StartMixer();
    void Mix(float* samples, size_t frames) { _mixer->Mix(samples, frames); }

    // Raised with the name of each sound that begins, as far as the player wants to hear it.
    Event<std::string> OnSound;

    // Takes the name of a file in the sounds folder, without extension. A missing or broken file is silent and logged
    // once.
    AudioClip Load(const std::string& name, float volume = 1);

private:
    friend class AudioSource;

    std::shared_ptr<Sound> Read(const std::string& name) const;
    void Prepare(const std::shared_ptr<Sound>& sound) const;

    Clocks& _clocks;
    std::filesystem::path _folder;
    std::map<std::string, std::shared_ptr<Sound>> _sounds;
    // Null until somebody listens.
    std::shared_ptr<Mixer> _mixer;
    std::unique_ptr<SoundCard> _card;
    std::vector<AudioSource*> _sources;
    int _lastSource = 0;
};
