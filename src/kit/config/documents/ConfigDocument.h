#pragma once

#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "kit/config/documents/IJsonConfig.h"

#include <vector>

// Decides which text of a document counts: the first one, then only those of a higher version. A text that cannot be
// read, or that its record refuses, is logged and changes nothing.
// The device keeps the record that the cloud had last, and offers it to the next run after the built-in one: so a
// lowered or deleted document is gone by then.
class ConfigDocument : public Object, public IJsonConfig
{
public:
    const std::string& Name() const override { return _name; }
    bool IsLocal() const override { return _isLocal; }
    const std::optional<JsonConfigVersion>& Version() const override { return _version; }
    std::string JsonText() const override;
    const std::string& MD5() const override { return _md5; }

    void Setup(ConfigTexts& texts) override;
    void OnRemoteDataFetched(Callback<std::string> onParseComplete) override;

protected:
    explicit ConfigDocument(std::string name) : _name(std::move(name)) {}

    // The record that came with the game stays readable beside the applied one.
    void KeepDefault() { _keepsDefault = true; }

    // Ends with an error when the last text could not be applied.
    const Task<>& LastParse() const;

    // Reads the record, which counts when it is taken. One that cannot be used is an error.
    virtual void ReadConfig(const Json& config) = 0;
    virtual void TakeConfig() = 0;
    virtual void TakeDefault() = 0;
    // Tells the listeners.
    virtual void NotifyLoaded() = 0;
    // Runs after a text was applied.
    virtual void OnParseComplete() {}

    // Every text that is offered, and those that are applied.
    virtual void OnReceived(const JsonConfigVersion& /*version*/, const std::string& /*text*/) {}
    virtual void OnApplied(const JsonConfigVersion& /*version*/, const std::string& /*text*/) {}

private:
    // One text with what it says about itself.
    struct Offer
    {
        explicit Offer(std::string text);

        // Null when it has none, or names the address of one.
        const Json* Config() const;

        std::string Text;
        Json Document;
        JsonConfigVersion Version;
    };

    Task<> Take(Callback<std::string> onParseComplete);
    // Ends without an error. False when the text was of no use.
    Task<bool> TryParse(std::string text);
    Task<> Parse(std::string text);
    bool IsNewer(const Offer& offer) const { return !_version || offer.Version > *_version; }
    void Apply(const Offer& offer);
    void Keep(const std::vector<Offer>& offers) const;

    const std::string _name;
    bool _keepsDefault = false;
    ConfigTexts* _texts = nullptr;

    bool _isLocal = false;
    std::optional<JsonConfigVersion> _version;
    std::string _md5;
    std::string _lastText;
    std::optional<Task<>> _lastParse;
};
