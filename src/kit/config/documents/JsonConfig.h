#pragma once

#include "base/events/Event.h"
#include "base/json/Records.h"
#include "kit/config/documents/ConfigDocument.h"

// A configuration document with its record. A feature names its own and finds it as a service:
//
//     class ComboRemoteConfig : public JsonConfig<std::vector<int>>
//     {
//     public:
//         ComboRemoteConfig() : JsonConfig("rating_combo") {}
//     };
//     …
//     config.SubscribeAndApply(this, &Combo::OnConfig);    // void OnConfig(const std::vector<int>& steps)
template <class T>
class JsonConfig : public ConfigDocument
{
public:
    using Record = T;

    explicit JsonConfig(std::string name) : ConfigDocument(std::move(name)) {}

    // The applied record; an empty one before there is any.
    const T& GetConfigData() const { return _value; }
    // The record that came with the game, for documents that keep it.
    const T& GetDefaultData() const { return _default; }

    // The applied record after the last text was taken.
    Task<T> RequestConfig()
    {
        co_await Task<>(LastParse());
        co_return _value;
    }

    // Calls back at once and after every text that was read, also when it was not newer. Listeners get the record and,
    // if they want it, its version.
    template <class Owner, class Function>
    void SubscribeAndApply(Owner* owner, Function function)
    {
        const typename Event<T, std::optional<JsonConfigVersion>>::Listener listener(owner, std::move(function));
        listener(_value, Version());
        OnRemoteConfigLoadedEvent.Add(listener);
    }

    template <class Owner, class Function>
    void Unsubscribe(Owner* owner, Function function)
    {
        OnRemoteConfigLoadedEvent.Remove(owner, std::move(function));
    }

    Event<T, std::optional<JsonConfigVersion>> OnRemoteConfigLoadedEvent;

    // The record of a document. Documents of another shape have a conversion of their own.
    virtual T GetConfigObject(const Json& config) const { return ReadChecked<T>(config); }
    // Refuses what would do harm. Only for lists and maps: a record of its own type has its own Check().
    virtual void Check(const T& /*record*/) const {}
    void CheckConfig(const Json& config) const override { ReadGood(config); }
    std::vector<std::string> FindUnknownMembers(const Json& config) const override { return UnknownMembers<T>(config); }

protected:
    void ReadConfig(const Json& config) override { _read = ReadGood(config); }
    void TakeConfig() override { _value = std::move(_read); }
    void TakeDefault() override { _default = std::move(_read); }
    void NotifyLoaded() override { OnRemoteConfigLoadedEvent(_value, Version()); }

private:
    T ReadGood(const Json& config) const
    {
        // An empty record has to be as good as any other.
        T record = GetConfigObject(IsRecord<T> && config.IsNull() ? Json::Object() : config);
        Check(record);
        return record;
    }

    T _read{};
    T _value{};
    T _default{};
};
