#pragma once

#include "base/events/Event.h"
#include "base/json/Records.h"
#include "kit/config/documents/ConfigDocument.h"

// A configuration document and its record. A feature derives its own class, which others use as a service:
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
    // The record that came with the game. Only documents that call KeepDefault have it.
    const T& GetDefaultData() const { return _default; }

    // Waits until the last text has been processed, and returns the applied record. Fails if that text could not be
    // applied.
    Task<T> RequestConfig()
    {
        co_await Task<>(LastParse());
        co_return _value;
    }

    // Calls back immediately, and after every text that could be read, even one that was not newer. Listeners receive
    // the record and, if they take a second parameter, its version.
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

    // Converts the JSON of a document into its record. Documents with a different structure override it.
    virtual T GetConfigObject(const Json& config) const { return ReadChecked<T>(config); }
    // Throws if the record would do harm. Override it only for lists and maps: other records have a Check() of their
    // own.
    virtual void Check(const T& /*record*/) const {}
    void CheckConfig(const Json& config) const override { ReadAndCheck(config); }
    std::vector<std::string> FindUnknownMembers(const Json& config) const override { return UnknownMembers<T>(config); }

protected:
    void ReadConfig(const Json& config) override { _pendingRecord = ReadAndCheck(config); }
    void CommitConfig() override { _value = std::move(_pendingRecord); }
    void CommitDefault() override { _default = std::move(_pendingRecord); }
    void NotifyLoaded() override { OnRemoteConfigLoadedEvent(_value, Version()); }

private:
    T ReadAndCheck(const Json& config) const
    {
        // A missing record is read as an empty object, so that its default values are checked, too.
        T record = GetConfigObject(IsRecord<T> && config.IsNull() ? Json::Object() : config);
        Check(record);
        return record;
    }

    T _pendingRecord{};
    T _value{};
    T _default{};
};
