#pragma once

#include "base/json/Records.h"
#include "base/log/ExceptionLog.h"
#include "engine/preferences/Preferences.h"
#include "kit/player/state/StateSaver.h"

#include <optional>

// One saved record that services share by its type. The record names its key:
//
//     struct MetricDayCountTotalState
//     {
//         static constexpr std::string_view Key = "metric_day_count_total";
//         int Count = 0;
//         void Fields(Archive& a) { a("Count", Count); }
//     };
//     scene.Bind<StateContainer<MetricDayCountTotalState>>();
//
// It is read on first use and written at the end of the frame that changed it.
template <class T>
class StateContainer : public Object, public ISavableContainer
{
public:
    StateContainer(Preferences& preferences, StateSaver& saver) : _preferences(preferences), _saver(saver)
    {
        _saver.Register(*this);
    }

    // The record itself. Who changes it calls SetValue, or nothing is written.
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

    // Whether a record has been written.
    bool HasValue() const { return _preferences.HasKey(T::Key); }

    void Save() override
    {
        if (!_isChanged)
            return;
        _preferences.SetString(T::Key, WriteRecord(*_value));
        _isChanged = false;
    }

private:
    // A record that cannot be read counts as absent; its text stays until the next change.
    void Load()
    {
        _value.emplace();
        if (HasValue())
            Guarded(T::Key, [this] { _value = ReadRecord<T>(_preferences.GetString(T::Key)); });
    }

    Preferences& _preferences;
    StateSaver& _saver;
    std::optional<T> _value;
    bool _isChanged = false;
};
