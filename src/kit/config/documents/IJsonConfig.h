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
    // Nothing until a document is applied.
    virtual const std::optional<JsonConfigVersion>& Version() const = 0;
    // What counts now, whether it is applied or not.
    virtual std::string JsonText() const = 0;
    // The digest of the applied text.
    virtual const std::string& MD5() const = 0;

    virtual void Setup(ConfigTexts& texts) = 0;
    // Takes the current text. The callback gets the name when that is done, well or not.
    virtual void OnRemoteDataFetched(Callback<std::string> onParseComplete) = 0;

    // Fails with a sentence for the operator when such a record would do harm.
    virtual void CheckConfig(const Json& config) const = 0;
    // The places of names that the record does not have: misspelt ones in what we write ourselves.
    virtual std::vector<std::string> FindUnknownMembers(const Json& config) const = 0;
};
