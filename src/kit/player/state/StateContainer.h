#pragma once

#include "base/json/Records.h"
#include "kit/player/BasePlayerSettings.h"
#include "kit/player/state/BaseStateContainer.h"

// One saved record that services share by its type. The record names its key:
//
//     struct MetricDayCountTotalState
//     {
//         static constexpr std::string_view Key = "metric_day_count_total";
//         int Count = 0;
//         void Fields(Archive& a) { a("Count", Count); }
//     };
//     scene.Bind<StateContainer<MetricDayCountTotalState>>();
template <class T>
class StateContainer : public BaseStateContainer<T>
{
public:
    StateContainer(Preferences& preferences, SaveContainer& saver, StateContainerInfo<T> info = {std::string(T::Key)})
        : BaseStateContainer<T>(preferences, saver, std::move(info), {Read, Write})
    {
    }

private:
    static T Read(const Preferences& data, const std::string& key) { return ReadRecord<T>(data.GetString(key)); }
    static void Write(Preferences& data, const std::string& key, const T& value)
    {
        data.SetString(key, WriteRecord(value));
    }
};

// A record that must not be changed with a text editor.
template <class T>
class StateSecureContainer : public BaseStateContainer<T>
{
public:
    StateSecureContainer(
        Preferences& preferences, SaveContainer& saver, StateContainerInfo<T> info = {std::string(T::Key)})
        : BaseStateContainer<T>(preferences, saver, std::move(info), {Read, Write})
    {
    }

private:
    static T Read(const Preferences& data, const std::string& key)
    {
        const std::string text = BasePlayerSettings::SequreDecode(data.GetString(key));
        if (text.empty())
            throw FormatError("Secure state '" + key + "' is corrupted");
        return ReadRecord<T>(text);
    }
    static void Write(Preferences& data, const std::string& key, const T& value)
    {
        data.SetString(key, BasePlayerSettings::SequreEncode(WriteRecord(value)));
    }
};

// A flag that is true only if exactly 1 is saved.
class StateBoolContainer : public BaseStateContainer<bool>
{
public:
    StateBoolContainer(Preferences& preferences, SaveContainer& saver, StateContainerInfo<bool> info)
        : BaseStateContainer(preferences, saver, std::move(info), {Read, Write})
    {
    }

private:
    static bool Read(const Preferences& data, const std::string& key) { return data.GetInt(key) == 1; }
    static void Write(Preferences& data, const std::string& key, const bool& value) { data.SetInt(key, value); }
};

class StateIntContainer : public BaseStateContainer<int>
{
public:
    StateIntContainer(Preferences& preferences, SaveContainer& saver, StateContainerInfo<int> info)
        : BaseStateContainer(preferences, saver, std::move(info), {Read, Write})
    {
    }

private:
    static int Read(const Preferences& data, const std::string& key) { return data.GetInt(key); }
    static void Write(Preferences& data, const std::string& key, const int& value) { data.SetInt(key, value); }
};
