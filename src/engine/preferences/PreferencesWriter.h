#pragma once

#include "engine/frame/Workers.h"
#include "engine/preferences/PreferencesFile.h"

#include <atomic>
#include <mutex>
#include <optional>

// Writes the saved data to the disk. If it has to survive a power cut, writing takes longer than a frame, so a thread
// does it. Of all states that arrive meanwhile, only the newest is written.
class PreferencesWriter
{
public:
    PreferencesWriter(PreferencesFile file, Survives survives);
    ~PreferencesWriter() { WritePending(); }

    void Write(PreferenceValues values);
    // Returns when the disk has taken or refused the newest state.
    void WritePending();
    // The disk has refused the newest state.
    bool IsFailing() const { return _isFailing; }

private:
    std::optional<PreferenceValues> TakeNext();

    const PreferencesFile _file;
    // Held by whoever writes the file, so that no older state follows a newer one.
    std::mutex _fileMutex;
    std::mutex _nextMutex;
    std::optional<PreferenceValues> _next;
    std::atomic<bool> _isFailing = false;
    Workers _thread;
};
