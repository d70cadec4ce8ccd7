#pragma once

#include "base/objects/Object.h"
#include "engine/preferences/PreferencesFile.h"

#include <memory>
#include <string_view>

class PreferencesWriter;

// The player's saved data: one whole number, real number or text per key. A write is visible at once and reaches the
// disk at the end of the frame, together with all others of that frame, so nobody has to think of saving.
class Preferences : public Object
{
public:
    // Lives in memory only.
    Preferences();
    // Data that has to survive a power cut is written by another thread, because that takes longer.
    explicit Preferences(const std::filesystem::path& file, Survives survives = Survives::Crash);
    // Waits for the disk.
    ~Preferences() override;

    // A key that is absent or holds another kind reads as the default.
    int32_t GetInt(std::string_view key, int32_t defaultValue = 0) const;
    float GetFloat(std::string_view key, float defaultValue = 0) const;
    std::string GetString(std::string_view key, std::string_view defaultValue = {}) const;

    void SetInt(std::string_view key, int32_t value) { Set(key, value); }
    void SetFloat(std::string_view key, float value) { Set(key, value); }
    void SetString(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

    bool HasKey(std::string_view key) const { return _values.contains(key); }
    void DeleteKey(std::string_view key);

    // For developer tools and tests.
    const PreferenceValues& Values() const { return _values; }

    // Something has changed since the last Flush, or the disk has refused it.
    bool IsDirty() const;
    // Writes all changes in one step. Called by the frame loop. If writing fails, the next call tries again.
    void Flush();
    // Returns when everything that was flushed is on the disk, or the disk has refused it.
    void WaitForDisk();
    // Deletes all values on the disk and never writes again. In memory they remain until the game has ended.
    void WipeForGood();

private:
    template <class T>
    const T* Find(std::string_view key) const;
    void Set(std::string_view key, PreferenceValue value);

    std::unique_ptr<PreferencesWriter> _writer;
    PreferenceValues _values;
    bool _isDirty = false;
};
