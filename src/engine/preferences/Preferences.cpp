#include "engine/preferences/Preferences.h"

#include "base/log/ExceptionLog.h"

Preferences::Preferences(const std::filesystem::path& file) : _file(file), _values(_file->Load()) {}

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

void Preferences::DeleteAll()
{
    _isDirty = _isDirty || !_values.empty();
    _values.clear();
}

void Preferences::Flush()
{
    if (!_isDirty)
        return;
    try
    {
        if (_file)
            _file->Save(_values);
        _isDirty = _isFailing = false;
    }
    catch (const std::exception& error)
    {
        // Once, not in every frame until the disk has room again.
        if (!_isFailing)
            ExceptionLog::Write("preferences", error.what());
        _isFailing = true;
    }
}
