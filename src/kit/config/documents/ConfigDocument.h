#pragma once

#include "base/json/Json.h"
#include "base/tasks/Task.h"
#include "kit/config/documents/IJsonConfig.h"

#include <vector>

// Decides which text of a document takes effect: the first one, then only texts with a higher version. A text that
// cannot be read, or whose record fails its check, is logged and changes nothing. The device keeps the cloud's latest
// record, and the next run offers it after the built-in one. So a document whose version was lowered, or that was
// deleted in the cloud, is gone at the next start.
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

    // Keeps the built-in record readable beside the applied one.
    void KeepDefault() { _keepsDefault = true; }

    // The task fails if the last text could not be applied.
    const Task<>& LastParse() const;

    // Reads the record, or throws if it cannot be used. The record takes effect only with CommitConfig or
    // CommitDefault.
    virtual void ReadConfig(const Json& config) = 0;
    virtual void CommitConfig() = 0;
    virtual void CommitDefault() = 0;
    virtual void NotifyLoaded() = 0;
    // Runs after a text was applied.
    virtual void OnParseComplete() {}

    // Called for every text that is offered, and for each one that is applied.
    virtual void OnReceived(const JsonConfigVersion& /*version*/, const std::string& /*text*/) {}
    virtual void OnApplied(const JsonConfigVersion& /*version*/, const std::string& /*text*/) {}

private:
    // A text that takes effect if it is newer than the applied one, parsed, with its version.
    struct Candidate
    {
        explicit Candidate(std::string text);

        // Null if the document has no record, or only the address of one.
        const Json* Config() const;

        std::string Text;
        Json Document;
        JsonConfigVersion Version;
    };

    Task<> ParseAndNotify(Callback<std::string> onParseComplete);
    // Never fails; the result is false if the text could not be used.
    Task<bool> TryParse(std::string text);
    Task<> Parse(std::string text);
    bool IsNewer(const Candidate& candidate) const { return !_version || candidate.Version > *_version; }
    void Apply(const Candidate& candidate);
    void SaveCopy(const std::vector<Candidate>& candidates) const;

    const std::string _name;
    bool _keepsDefault = false;
    ConfigTexts* _texts = nullptr;

    bool _isLocal = false;
    std::optional<JsonConfigVersion> _version;
    std::string _md5;
    std::string _lastText;
    std::optional<Task<>> _lastParse;
};
