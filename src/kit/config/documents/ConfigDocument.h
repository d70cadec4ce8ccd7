#pragma once

#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "kit/config/documents/IJsonConfig.h"

#include <vector>

// Decides which text of a document counts: the first one, then only those of a higher version. What was applied stays
// when a later text is broken.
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

    // The player keeps a copy of the newest document and starts with it the next time.
    void KeepCopy() { _keepsCopy = true; }
    // The record that came with the game stays readable beside the applied one.
    void KeepDefault() { _keepsDefault = true; }

    // Ends with an error when the last text could not be applied.
    const Task<>& LastParse() const;

    // Replaces the record. A document without one is null; an error leaves everything as it was.
    virtual void ReadConfig(const Json* config) = 0;
    virtual void ReadDefault(const Json* config) = 0;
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

        std::string Text;
        Json Document;
        JsonConfigVersion Version;
    };

    Task<> Take(Callback<std::string> onParseComplete);
    Task<> Parse(std::string text);
    bool IsNewer(const Offer& offer) const { return !_version || offer.Version > *_version; }
    void Apply(const Offer& offer);

    const std::string _name;
    bool _keepsCopy = false;
    bool _keepsDefault = false;
    ConfigTexts* _texts = nullptr;

    bool _isLocal = false;
    std::optional<JsonConfigVersion> _version;
    std::string _md5;
    std::optional<Task<>> _lastParse;
};
