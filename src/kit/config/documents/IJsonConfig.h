#pragma once

#include "base/events/Callback.h"
#include "base/json/Json.h"
#include "kit/config/documents/JsonConfigVersion.h"

#include <optional>
#include <string>
#include <vector>

class ConfigTexts;

// A document of the remote configuration, whatever it holds.
class IJsonConfig
{
public:
    virtual ~IJsonConfig() = default;

    // The key of the document.
    virtual const std::string& Name() const = 0;
    // True until a newer document has replaced the first one of this run.
    virtual bool IsLocal() const = 0;
    // Empty until a document has been applied.
    virtual const std::optional<JsonConfigVersion>& Version() const = 0;
    // The current text, even if it could not be applied.
    virtual std::string JsonText() const = 0;
    // The digest of the applied text.
    virtual const std::string& MD5() const = 0;

    virtual void Setup(ConfigTexts& texts) = 0;
    // Reads the current text, and applies it if it is newer. Then the callback receives the document's name, even after
    // a failure.
    virtual void OnRemoteDataFetched(Callback<std::string> onParseComplete) = 0;

    // Throws, with an explanation for the operator, if such a record would do harm.
    virtual void CheckConfig(const Json& config) const = 0;
    // The paths of members that the record does not know. They reveal misspelt names in documents that we write.
    virtual std::vector<std::string> FindUnknownMembers(const Json& config) const = 0;
};
