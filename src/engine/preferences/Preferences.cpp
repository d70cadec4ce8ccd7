#include "engine/preferences/Preferences.h"

#include "engine/preferences/PreferencesWriter.h"

Preferences::Preferences() = default;

Preferences::Preferences(const std::filesystem::path& path, Survives survives)
{
    PreferencesFile file(path, survives);
    _values = file.Load();
    _writer = std::make_unique<PreferencesWriter>(std::move(file), survives);
}

Preferences::~Preferences() = default;

template <class T>
const T* Preferences::Find(std::string_view key) const
{
    const auto found = _values.find(key);
    return found == _values.end() ? nullptr : std::get_if<T>(&found->second);
}

int32_t Preferences::GetInt(std::string_view key, int32_t defaultValue) const
{
    const int32_t* value = Find<int32_t>(key);
    return value ? *value : defaultValue;
}

float Preferences::GetFloat(std::string_view key, float defaultValue) const
{
    const float* value = Find<float>(key);
    return value ? *value : defaultValue;
}

std::string Preferences::GetString(std::string_view key, std::string_view defaultValue) const
{
    const std::string* value = Find<std::string>(key);
    return value ? *value : std::string(defaultValue);
}

void Preferences::Set(std::string_view key, PreferenceValue value)
{
    const auto found = _values.find(key);
    if (found == _values.end())
        _values.emplace(key, std::move(value));
    else if (found->second == value)
        return;
    else
        found->second = std::move(value);
    _isDirty = true;
}

void Preferences::DeleteKey(std::string_view key)
{
    const auto found = _values.find(key);
    if (found == _values.end())
        return;
    _values.erase(found);
    _isDirty = true;
}

bool Preferences::IsDirty() const
{
    return _isDirty || (_writer && _writer->IsFailing());
}

void Preferences::Flush()
{
    if (!IsDirty())
        return;
    _isDirty = false;
    if (_writer)
        _writer->Write(_values);
}

void Preferences::WipeForGood()
{
    const std::unique_ptr<PreferencesWriter> writer = std::move(_writer);
    // Twice, because the file before the last one is kept as a spare.
    for (int i = 0; writer && i < 2; ++i)
    {
        writer->Write({});
        writer->WritePending();
    }
}

void Preferences::WaitForDisk()
{
    if (_writer)
        _writer->WritePending();
}
