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
    // Otherwise the value is read when its container is made.
    bool IsLazy = true;
    // What counts while nothing readable is stored; without one, an empty value.
    std::function<T()> DefaultValueProvider = {};
};

// One saved value. It is read once, and written at the end of the frame that changed it.
template <class T>
class BaseStateContainer : public Object, public ISavableContainer
{
public:
    // The value itself. Who changes it calls SetValue, or nothing is written.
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
        _form.Write(_preferences, _info.Key, *_value);
        _isChanged = false;
    }

protected:
    // How the value stands in the saved data.
    struct Form
    {
        T (*Read)(const Preferences& preferences, const std::string& key);
        void (*Write)(Preferences& preferences, const std::string& key, const T& value);
    };

    BaseStateContainer(Preferences& preferences, SaveContainer& saver, StateContainerInfo<T> info, Form form)
        : _preferences(preferences),
          _saver(saver),
          _info(std::move(info)),
          _form(form)
    {
        _saver.Register(*this);
        if (!_info.IsLazy)
            Load();
    }

private:
    // What cannot be read counts as absent; it stays until the next change.
    void Load()
    {
        if (HasValue())
            Guarded(_info.Key, [this] { _value = _form.Read(_preferences, _info.Key); });
        if (!_value)
            _value = _info.DefaultValueProvider ? _info.DefaultValueProvider() : T();
    }

    Preferences& _preferences;
    SaveContainer& _saver;
    const StateContainerInfo<T> _info;
    const Form _form;
    std::optional<T> _value;
    bool _isChanged = false;
};
