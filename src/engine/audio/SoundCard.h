#pragma once

#include "engine/audio/Mixer.h"

#include <future>

// The system's sound card. A thread of its own opens and closes it, because the desktop's sound server may take long to
// answer, and looks for it again while it is away.
class SoundCard
{
public:
    SoundCard();
    ~SoundCard();
    SoundCard(const SoundCard&) = delete;

    // Returns at once. Null frees the card for others.
    void Play(std::shared_ptr<Mixer> mixer);

private:
    struct Wish;
    static void Run(Wish& wish);

    std::shared_ptr<Wish> _wish;
    std::future<void> _end;
};
