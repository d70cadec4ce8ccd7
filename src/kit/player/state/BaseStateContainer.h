#pragma once

#include "base/log/ExceptionLog.h"
#include "engine/preferences/Preferences.h"
#include "kit/player/state/SaveContainer.h"

#include <functional>
#include <optional>

template <class T>
struct StateContainerInfo
{
    std::string Key;
    // If off, the value is read when the container is created instead of at its first use.
    bool IsLazy = true;
    // Provides the value if nothing readable is stored. Without it, that is T().
    std::function<T()> DefaultValueProvider = {};
};

// One saved value. It is read once, and written at the end of the frame that changed it.
template <class T>
class BaseStateContainer : public Object, public ISavableContainer
{
public:
    // After changing the value through this reference, call SetValue, or the change is not saved.
    T& Value()
    {
        if (!_value)
            Load();
        return *_value;
    }

    void SetValue(T value)
    {
        _value = std::move(value);
        _isChanged = true;
        _saver.SetDirty();
    }

    // Whether a value has been written.
    bool HasValue() const { return _preferences.HasKey(_info.Key); }

    void Save() override
    {
        if (!_isChanged)
            return;
        _format.Write(_preferences, _info.Key, *_value);
        _isChanged = false;
    }

protected:
    // How the value is converted from and to the saved data.
    struct Format
    {
        T (*Read)(const Preferences& preferences, const std::string& key);
        void (*Write)(Preferences& preferences, const std::string& key, const T& value);
    };

    BaseStateContainer(Preferences& preferences, SaveContainer& saver, StateContainerInfo<T> info, Format format)
        : _preferences(preferences),
          _saver(saver),
          _info(std::move(info)),
          _format(format)
    {
        _saver.Register(*this);
        if (!_info.IsLazy)
            Load();
    }

private:
    // An unreadable value counts as absent, but remains in the saved data until the next change.
    void Load()
    {
        if (HasValue())
            Guarded(_info.Key, [this] { _value = _format.Read(_preferences, _info.Key); });
        if (!_value)
            _value = _info.DefaultValueProvider ? _info.DefaultValueProvider() : T();
    }

    Preferences& _preferences;
    SaveContainer& _saver;
    const StateContainerInfo<T> _info;
    const Format _format;
    std::optional<T> _value;
    bool _isChanged = false;
};
