#pragma once

#include "base/objects/Object.h"
#include "engine/preferences/PreferencesFile.h"

#include <optional>
#include <string_view>

// The player's saved data: one whole number, real number or text per key. A write is visible at once and reaches the
// disk at the end of the frame, together with all others of that frame, so nobody has to think of saving.
class Preferences : public Object
{
public:
    // Lives in memory only.
    Preferences() = default;
    explicit Preferences(const std::filesystem::path& file);

    // A key that is absent or holds another kind reads as the default.
    int32_t GetInt(std::string_view key, int32_t defaultValue = 0) const;
    float GetFloat(std::string_view key, float defaultValue = 0) const;
    std::string GetString(std::string_view key, std::string_view defaultValue = {}) const;

    void SetInt(std::string_view key, int32_t value) { Set(key, value); }
    void SetFloat(std::string_view key, float value) { Set(key, value); }
    void SetString(std::string_view key, std::string_view value) { Set(key, std::string(value)); }

    bool HasKey(std::string_view key) const { return _values.contains(key); }
    void DeleteKey(std::string_view key);
    void DeleteAll();

    // For developer tools and tests.
    const PreferenceValues& Values() const { return _values; }

    bool IsDirty() const { return _isDirty; }
    // Writes all changes in one step. The frame loop calls it; a disk that refuses is asked again the next time.
    void Flush();

private:
    template <class T>
    const T* Find(std::string_view key) const;
    void Set(std::string_view key, PreferenceValue value);

    std::optional<PreferencesFile> _file;
    PreferenceValues _values;
    bool _isDirty = false;
    bool _isFailing = false;
};
